/*
 * Draws the parts of a card for one sale: a pressable frame, a row with the total and a progress
 * bar, and a row of facts that starts with the project manager. The parts don't call one another.
 * A caller nests the sum and the facts inside the frame, and puts further facts into the facts row
 * as children. Nothing here loads data or keeps state, so what is shown depends on the props
 * alone.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { formatMoneyOrHidden } from '@/corvane/kit/format/money';
import { fullName } from '@/corvane/kit/format/names';
import { personAvatarUrl } from '@/corvane/kit/format/person-avatar';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Avatar } from '@/corvane/kit/ui/avatar';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { text } from '@/corvane/kit/ui/styles';
import type { TeamMember } from '@/corvane/records/tasks/task';

import type { Order, OrderStatus } from './order';
import { orderProgress } from './order-format';

type CardProps = PropsWithChildren<{ label: string; onPress?: () => void }>;

/** The frame that the cards of orders and estimates share. */
export const SaleCard = ({ label, onPress, children }: CardProps) => (
  <ListCard label={label} style={styles.card} onPress={onPress}>
    {children}
  </ListCard>
);

/**
 * The status only has a meaning relative to `pipeline`, so both are passed together. `usePipeline`
 * builds such a list, and it starts from no rows until the statuses have loaded.
 */
type SumProps = Pick<Order, 'status' | 'total'> & { pipeline: OrderStatus[] };

/** The total and the progress of an order or an estimate. */
export function SaleSum({ total, status, pipeline }: SumProps) {
  // `percent` becomes the width of the bar within its track, so 40 fills two fifths of it. The
  // track hides its overflow, which clips a bar wider than 100%.
  const { percent, label, fill } = orderProgress(status, pipeline);
  return (
    <View style={styles.sum}>
      <Text style={text.heading}>{formatMoneyOrHidden(total)}</Text>
      <View style={styles.progress}>
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${percent}%`, backgroundColor: fill }]} />
        </View>
        <Text style={styles.percent}>{label}</Text>
      </View>
    </View>
  );
}

/** The manager of an order or an estimate, beside its dates. */
export function SaleFacts({
  manager,
  children,
}: PropsWithChildren<{ manager?: Partial<TeamMember> | null }>) {
  // An empty name stands for "no manager". The avatar is then left out and the text reads
  // "Unassigned", while the row keeps its minimum height of 24, the avatar's size, so the card
  // doesn't get shorter.
  const name = fullName(manager?.name, manager?.lastname, '');
  return (
    <View style={styles.facts}>
      <View style={styles.manager}>
        <Text style={[text.caption, styles.caption]} numberOfLines={1}>
          Project Manager
        </Text>
        <View style={styles.person}>
          {name !== '' && (
            <Avatar
              size={24}
              name={manager?.name}
              lastname={manager?.lastname}
              imageUrl={personAvatarUrl(manager)}
            />
          )}
          <Text style={[text.smallName, styles.value]} numberOfLines={1}>
            {name || 'Unassigned'}
          </Text>
        </View>
      </View>
      {children}
    </View>
  );
}

type FactProps = { caption: string; value: string; atEnd?: boolean };

/**
 * Without `atEnd` the style is `false`, which React Native ignores. The value's line height of 24
 * matches the minimum height of the manager's row, which keeps the texts level.
 */
export const SaleFact = ({ caption, value, atEnd = false }: FactProps) => (
  <View style={atEnd && styles.atEnd}>
    <Text style={[text.caption, styles.caption]}>{caption}</Text>
    <Text style={[text.smallName, styles.value, styles.date]}>{value}</Text>
  </View>
);

/**
 * The track takes the width that the percent label leaves. The label's minimum width of 36 keeps
 * the bars equally long from card to card while the labels are short.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'column', alignItems: 'stretch', gap: spacing.md, padding: spacing.lg },
  sum: { gap: 6 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  track: {
    flex: 1,
    height: 5,
    overflow: 'hidden',
    borderRadius: 3,
    backgroundColor: colors.surface4,
  },
  bar: { height: 5, borderRadius: 3 },
  percent: {
    minWidth: 36,
    textAlign: 'right',
    fontFamily: fonts.medium,
    fontSize: 12,
    lineHeight: 18,
    color: colors.textSecondary,
  },
  facts: {
    flexDirection: 'row',
    gap: spacing.lg,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  manager: { flex: 1, minWidth: 0 },
  caption: { fontSize: 10, lineHeight: 16, color: colors.textTertiary },
  person: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
  value: { flexShrink: 1, fontSize: 13 },
  date: { lineHeight: 24 },
  atEnd: { alignItems: 'flex-end' },
});
