import { ChipRow } from '@/corvane/kit/ui/chip-row';
import { useKeptInView } from '@/corvane/kit/ui/use-kept-in-view';
import { stageName, type PipelineStage } from '@/corvane/records/opportunities/opportunity';

import type { PlacedViews } from './placed-views';
import { StageChip } from './stage-chip';

type Props = {
  stages: PipelineStage[];
  stageId: number | null;
  /** The stage that an opportunity is being dragged over. */
  aimedStage: number | null;
  /** The positions of the chips, to find the one that an opportunity is dropped on. */
  chips: PlacedViews<number>;
  onChoose: (id: number) => void;
};

export function StageChips({ stages, stageId, aimedStage, chips, onChoose }: Props) {
  const { scroller, onPlaced } = useKeptInView(String(stageId));
  return (
    <ChipRow ref={scroller} role="tablist">
      {stages.map((stage) => (
        <StageChip
          key={stage.id}
          ref={chips.place(stage.id)}
          label={stageName(stage)}
          active={stage.id === stageId}
          aimed={stage.id === aimedStage}
          onPress={() => onChoose(stage.id)}
          onLayout={(event) => onPlaced(String(stage.id), event)}
        />
      ))}
    </ChipRow>
  );
}
