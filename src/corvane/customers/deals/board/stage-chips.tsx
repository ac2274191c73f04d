/*
 * Draws a pipeline's stages as a sideways scrolling row of tabs. The row keeps no choice of its
 * own: the active and the aimed stage come in as props, and a press goes out through onChoose.
 * Each chip is registered twice, with chips as a place to drop a deal on and with useKeptInView
 * for scrolling.
 */
import { ScrollView, StyleSheet } from 'react-native';

import type { PlacedViews } from '@/corvane/kit/drag/placed-views';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { useKeptInView } from '@/corvane/kit/ui/use-kept-in-view';
import { stageLabel, type PipelineStage } from '@/corvane/records/deals/deal';

import { StageChip } from './stage-chip';

type Props = {
  stages: PipelineStage[];
  /**
   * With null no chip is active.
   */
  stageId: number | null;
  /** The one that a deal is held over. */
  aimedStage: number | null;
  /** Where the chips are, for what is dropped on them. */
  chips: PlacedViews<number>;
  onChoose: (id: number) => void;
};

export function StageChips({ stages, stageId, aimedStage, chips, onChoose }: Props) {
  // The hook works with string keys, so the id here and the one given to onPlaced must be turned
  // into strings the same way, or the chosen chip would not be found.
  const { scroller, onPlaced } = useKeptInView(String(stageId));
  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.row}
      role="tablist"
    >
      {stages.map((stage) => (
        <StageChip
          key={stage.id}
          ref={chips.place(stage.id)}
          label={stageLabel(stage)}
          active={stage.id === stageId}
          aimed={stage.id === aimedStage}
          onPress={() => onChoose(stage.id)}
          onLayout={(event) => onPlaced(String(stage.id), event)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Without this the row takes half of a column's free height.
  scroller: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.bg },
  row: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
});
