import { useRef, useState } from 'react';
import type { View } from 'react-native';

import type { ListScroller } from '@/corvane/kit/ui/row-list';
import type { Opportunity, PipelineStage } from '@/corvane/records/opportunities/opportunity';

import { edgeAt, useStepsAtEdge, type Edge } from './edges';
import { makePlacedViews } from './placed-views';

type Carried = {
  opportunity: Opportunity;
  /** The dragged card's offset from the finger, and its width. */
  place: { left: number; top: number; width: number };
  /** The card's offset over a stage chip: lower, so that the chip stays visible. */
  lowered: { top: number };
};
type Stages = {
  stages: PipelineStage[];
  /** The stage whose opportunities are listed. */
  stageId: number | null;
  chooseStage: (id: number) => void;
  move: (opportunity: Opportunity, stageId: number) => void;
};

/**
 * The width of the edge zones at the list's sides, and the height of those at its top and bottom,
 * in dp. Then the intervals between stage changes and between scroll steps, in ms.
 */
const SIDE = 44;
const ENDS = 64;
const TURN_EVERY = 650;
const FRAME = 16;
/** The height of the row of stage chips above the list, in dp. */
const CHIPS = 50;

const AWAY = { across: 0, down: 0 } as const;

/**
 * Drag and drop of an opportunity. It can be dropped on a stage chip, or held at a side of the list
 * to page through the stages. At the top and bottom the list scrolls.
 */
export function useCarriedOpportunity({ stages, stageId, chooseStage, move }: Stages) {
  const area = useRef<View>(null);
  const scroller = useRef<ListScroller>(null);
  const [cards] = useState(makePlacedViews<Opportunity>);
  const [chips] = useState(makePlacedViews<number>);
  const [carried, setCarried] = useState<Carried | null>(null);
  const [aimedStage, setAimedStage] = useState<number | null>(null);
  const [edges, setEdges] = useState<{ across: Edge; down: Edge }>(AWAY);

  useStepsAtEdge(edges.across, TURN_EVERY, (step) => {
    const next = stages[stages.findIndex(({ id }) => id === stageId) + step];
    if (next) chooseStage(next.id);
  });
  useStepsAtEdge(edges.down, FRAME, (step) => scroller.current?.scrollBy(step * 9));

  const letGo = () => {
    setCarried(null);
    setAimedStage(null);
    setEdges(AWAY);
  };
  return {
    carried,
    aimedStage,
    area,
    scroller,
    cards,
    chips,
    onLift: (x: number, y: number) => {
      const opportunity = cards.at(x, y);
      if (!opportunity || stages.length === 0) return false;
      const card = cards.boxOf(opportunity);
      const ground = area.current!.getBoundingClientRect();
      const place = { left: card.left - ground.left - x, top: card.top - ground.top - y };
      const lowered = { top: 28 - ground.top };
      setCarried({ opportunity, place: { ...place, width: card.width }, lowered });
      return true;
    },
    onMove: (x: number, y: number) => {
      const aimed = chips.at(x, y);
      const { left, top, width, height } = area.current!.getBoundingClientRect();
      const across = edgeAt(x, left, width, SIDE);
      const down = edgeAt(y, top + CHIPS, height - CHIPS, ENDS);
      setAimedStage(aimed);
      setEdges((now) => (now.across === across && now.down === down ? now : { across, down }));
    },
    onDrop: (x: number, y: number) => {
      letGo();
      const isOverBoard = y >= area.current!.getBoundingClientRect().top;
      const target = chips.at(x, y) ?? (isOverBoard ? stageId : null);
      if (carried && target !== null) move(carried.opportunity, target);
    },
    onCancel: letGo,
  };
}
