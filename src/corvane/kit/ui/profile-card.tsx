import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';

import { FactRow, type CardFact } from './fact-row';
import { ListCard } from './list-card';
import { Pill } from './pill';
import { StatusBadge } from './status-badge';
import { uiStyles } from './styles';

export type CardAction = { icon: IconName; accessibilityLabel: string; onPress: () => void };

type Props = {
  avatar: ReactNode;
  name: string;
  status?: string | null;
  /** The colour of the status badge. Defaults to the usual colour of that status. */
  statusColor?: string;
  chips?: (string | null | undefined)[];
  meta?: CardFact[];
  actions?: CardAction[];
  footer?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A card that presents a person or a company, with a picture, a name and the main facts. */
export function ProfileCard(props: Props) {
  const { avatar, name, status, statusColor, meta = [], actions = [], footer, onPress } = props;
  const chips = (props.chips ?? []).filter((chip): chip is string => !!chip?.trim());
  // Put several buttons below the picture: beside it, they would leave no room for the name.
  const several = actions.length > 1;
  const buttons = actions.length > 0 && (
    <View style={styles.actions}>
      {actions.map((action) => (
        <ActionButton key={action.accessibilityLabel} {...action} wide={several} />
      ))}
    </View>
  );
  const head = (
    <>
      {avatar}
      <View style={styles.title}>
        <Text style={styles.name} numberOfLines={2}>
          {name}
        </Text>
        {(!!status || chips.length > 0) && (
          <View style={styles.tags}>
            {!!status && <StatusBadge status={status} color={statusColor} />}
            {chips.map((chip) => (
              <Pill key={chip} label={chip} />
            ))}
          </View>
        )}
      </View>
    </>
  );
  // Screen readers can't reach buttons inside a pressable card. If the card has any, only its upper
  // part is pressable.
  const onlyHead = !!onPress && (actions.length > 0 || meta.some((fact) => fact.onPress));
  return (
    <ListCard onPress={onlyHead ? undefined : onPress} style={[styles.card, props.style]}>
      <View style={styles.top}>
        {onlyHead ? (
          <Pressable
            role="button"
            style={({ pressed }) => [styles.top, styles.title, pressed && uiStyles.pressed]}
            onPress={onPress}
          >
            {head}
          </Pressable>
        ) : (
          head
        )}
        {!several && buttons}
      </View>
      {several && buttons}
      {meta.length > 0 && (
        <View style={[styles.section, meta.some(({ onPress }) => onPress) && styles.roomy]}>
          {meta.map((fact) => (
            <FactRow key={fact.icon} {...fact} />
          ))}
        </View>
      )}
      {footer && <View style={styles.section}>{footer}</View>}
    </ListCard>
  );
}

type ButtonProps = CardAction & { wide: boolean };

function ActionButton({ icon, accessibilityLabel, onPress, wide }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      hitSlop={4}
      style={({ pressed }) => [styles.action, wide && styles.wide, pressed && uiStyles.pressed]}
      onPress={onPress}
    >
      <Icon name={icon} size={18} color={colors.text} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The margin below the card is that of a `Card`, not the smaller one of a list row.
  card: { flexDirection: 'column', alignItems: 'stretch', marginBottom: spacing.md },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  title: { flex: 1, minWidth: 0, gap: 6 },
  name: { fontFamily: fonts.semibold, fontSize: 16, lineHeight: 22, color: colors.text },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  actions: { flexDirection: 'row', gap: spacing.sm },
  action: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    borderWidth: 1,
    borderColor: colors.border,
  },
  wide: { flex: 1 },
  section: {
    gap: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.borderSubtle,
  },
  // A larger distance between the details if any of them is pressable, so that each is easy to tap.
  roomy: { gap: spacing.lg },
});
