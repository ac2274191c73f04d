/*
 * Draws one estimate as a tappable card: avatar and texts on the left, total and status on the
 * right. Lines without data are left out rather than shown empty, so the height of a row varies
 * with its estimate.
 */
import { StyleSheet, Text, View } from 'react-native';

import { money } from '@/corvane/kit/format/money';
import { fullName } from '@/corvane/kit/format/names';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { spacing } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { CompanyAvatar, PmAvatar } from './avatars';
import { clientOf, rowTitle } from './estimate-texts';

type Props = { estimate: Estimate; onPress: () => void };

export function EstimateRow({ estimate, onPress }: Props) {
  // The avatar prefers the name of the linked company, while the title from `rowTitle` starts with
  // the estimate's own `company_name`, so the two can differ.
  const { id, company, company_name, estimate_number, created_at, opened_at, admin } = estimate;
  // The empty string is the fallback for a manager without a name, and the check `manager !== ''`
  // below then hides the whole line, avatar included.
  const manager = fullName(admin?.name, admin?.lastname, '');
  // Missing parts are removed before joining, so an estimate with number E-7 and no date reads
  // "E-7" without a dangling separator.
  const details = [estimate_number, created_at && formatDate(created_at)].filter(Boolean);
  return (
    <ListCard onPress={onPress}>
      <CompanyAvatar
        name={company?.name || company_name || clientOf(estimate) || `Estimate #${id}`}
        logoUrl={company?.logo_url}
      />
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {rowTitle(estimate)}
        </Text>
        {details.length > 0 && (
          <Text style={text.small} numberOfLines={1}>
            {details.join(' · ')}
          </Text>
        )}
        {admin && manager !== '' && (
          <View style={styles.line}>
            <PmAvatar pm={admin} size={20} />
            <Text style={[text.small, styles.lineText]} numberOfLines={1}>
              {manager}
            </Text>
          </View>
        )}
        {!!opened_at && (
          <View style={styles.line}>
            <Icon name="eye-outline" size={12} color={OPENED} />
            <Text style={[text.small, styles.lineText, styles.opened]} numberOfLines={1}>
              {`Opened ${formatDate(opened_at)}`}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.end}>
        <Text style={text.smallName}>{money(estimate.total)}</Text>
        <StatusBadge status={estimate.status} />
      </View>
    </ListCard>
  );
}

/**
 * Must stay above `styles`, which reads it as soon as the module loads. The component above may
 * use it because it reads it only when rendering.
 */
const OPENED = '#34C759';

/**
 * `minWidth: 0` lets long texts shrink and be cut to one line, and `maxWidth` keeps the amount and
 * status from taking more than half of the card.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  lineText: { flexShrink: 1 },
  opened: { color: OPENED },
  end: { maxWidth: '50%', alignItems: 'flex-end', gap: spacing.xs },
});
