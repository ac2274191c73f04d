/*
 * Lists earlier PDF versions as rows that switch the preview on and off. The component keeps no
 * state: it marks the row whose id equals `previewed` and reports each tap, and the parent changes
 * the preview. While a version is selected, a button below the rows offers the way back to the
 * current PDF.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Pill } from '@/corvane/kit/ui/pill';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import type { EstimatePdfVersion } from '@/corvane/records/estimates/estimate';

type Props = {
  /**
   * Rows appear in the order given. `earlierVersions` supplies them newest first and without the
   * current PDF, so that one has no row of its own.
   */
  versions: EstimatePdfVersion[];
  /** The id of the version that is previewed instead of the current PDF. */
  previewed: number | null;
  /**
   * Receives a version's id to preview it, or null to return to the current PDF.
   */
  onPreview: (id: number | null) => void;
};

/** Lists an estimate's earlier PDFs. A tap previews one, a second tap returns to the current PDF. */
export function PreviousVersions({ versions, previewed, onPreview }: Props) {
  return (
    <Card title="Previous versions">
      {versions.map(({ id, version, created_at, admin_name }) => {
        // With `previewed` at null no row matches. With 5, the row of version id 5 is marked, and
        // tapping it sends null instead of 5.
        const isShown = id === previewed;
        return (
          <Pressable
            key={id}
            role="button"
            aria-selected={isShown}
            style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
            onPress={() => onPreview(isShown ? null : id)}
          >
            <Icon
              name={isShown ? 'document-text' : 'document-text-outline'}
              size={20}
              color={isShown ? colors.text : colors.textSecondary}
            />
            <View style={styles.texts}>
              <Text style={text.name}>{`Version ${version}`}</Text>
              <Text style={text.small} numberOfLines={1}>
                {joined([formatDate(created_at), admin_name], ' · ')}
              </Text>
            </View>
            {isShown && <Pill label="Previewing" active />}
          </Pressable>
        );
      })}
      {previewed !== null && (
        <Button
          title="Back to latest"
          icon="refresh"
          kind="secondary"
          compact
          style={styles.back}
          onPress={() => onPreview(null)}
        />
      )}
    </Card>
  );
}

/**
 * `minWidth: 0` lets the text column shrink, so a long admin name is cut off instead of pushing
 * the "Previewing" pill out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  texts: { flex: 1, minWidth: 0 },
  back: { alignSelf: 'flex-start', marginVertical: spacing.sm },
});
