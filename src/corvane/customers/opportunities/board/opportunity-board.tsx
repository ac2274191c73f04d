/*
 * Draws the board by joining two sources of state: the data in the board prop, and the drag state
 * that useCarriedOpportunity derives from it. HoldToMove passes touches to the hook's handlers,
 * which set the carried opportunity and the aimed stage. These fade the card in the list,
 * highlight a chip and draw a second copy of the card at the finger. A drop ends in the board's
 * move, and the moved card then comes back through board.rows.
 */
import { StyleSheet, View } from 'react-native';

import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { Carried, useFinger } from '@/corvane/kit/drag/finger';
import { HoldToMove } from '@/corvane/kit/drag/hold-to-move';
import { useRouter } from '@/corvane/kit/navigation/router';
import { RowList } from '@/corvane/kit/ui/row-list';
import { useReach } from '@/corvane/records/contacts/use-reach';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

import { opportunityPerson } from '../opportunity-person';
import { boardRows, visibleOpportunities, type BoardRow } from './board-rows';
import { OpportunityCard } from './opportunity-card';
import { StageChips } from './stage-chips';
import { StageHeader } from './stage-header';
import type { Board } from './use-board';
import { useCarriedOpportunity } from './use-carried-opportunity';

type Props = {
  board: Board;
  search: string;
  /** Opens the stage picker, the alternative to dragging. */
  onMove: (opportunity: Opportunity) => void;
};

/** The board of a pipeline: its stages, and the draggable opportunities of the selected stage. */
export function OpportunityBoard({ board, search, onMove }: Props) {
  const { all, stages, stageId, chooseStage, opportunities } = board;
  const router = useRouter();
  const reach = useReach();
  const finger = useFinger();
  // What remains in hand are the handlers onLift, onMove, onDrop and onCancel, which go to
  // HoldToMove as they are. The refs must be attached below, as the hook measures area, the cards
  // and the chips while dragging.
  const { carried, aimedStage, area, scroller, cards, chips, ...hand } =
    useCarriedOpportunity(board);

  const open = ({ id }: Opportunity) => router.push(`/opportunities/${id}`);
  // Does nothing for a person without a phone number. As the card gets this as onMessage, it
  // doesn't open the phone's messaging app itself.
  const writeTo = (opportunity: Opportunity) => {
    const person = opportunityPerson(opportunity);
    if (person?.phone) reach.write(person);
  };

  // Built from board.rows rather than the query's data, because there the running moves are
  // already applied: a dropped card is listed under its new stage while the move is still being
  // saved.
  const rows = boardRows(visibleOpportunities(board.rows, stageId, search), all);
  const source = rowsOfQuery(opportunities);
  // The spread comes first so that the fields after it win. Opportunities aren't requested until a
  // pipeline is known, so a failure to load the pipelines has to be reported here too, and the
  // time of choosing one counts as loading. Refreshing reloads both queries.
  const list = {
    ...source,
    items: rows,
    error: source.error ?? board.pipelines.error,
    loading: source.loading || board.undecided,
    refresh: board.refresh,
  };
  // The list's key joins pipeline and stage, so choosing another of either mounts a new list
  // instead of keeping the old scroll position. The carried copy is drawn outside the list and
  // therefore survives when a drag pages to another stage. Its place is relative to the area view.
  return (
    <View ref={area} style={styles.area}>
      <StageChips
        stages={stages}
        stageId={stageId}
        aimedStage={aimedStage}
        chips={chips}
        onChoose={chooseStage}
      />
      <HoldToMove finger={finger} style={styles.list} {...hand}>
        <RowList
          key={`${board.shown?.id} ${stageId}`}
          list={list}
          scroller={scroller}
          keyOf={keyOf}
          drawing={DRAWING}
          loading="Loading opportunities…"
          empty="No opportunities found"
          emptyIcon="trending-up-outline"
          renderRow={(row) =>
            row.type === 'header' ? (
              <StageHeader stageName={row.stageName} count={row.count} total={row.total} />
            ) : (
              <View
                ref={cards.place(row.opp)}
                style={carried?.opportunity.id === row.opp.id && styles.left}
              >
                <OpportunityCard
                  opportunity={row.opp}
                  onPress={open}
                  onMove={onMove}
                  onMessage={writeTo}
                  onTags={open}
                  onTasks={open}
                />
              </View>
            )
          }
        />
      </HoldToMove>
      {carried && (
        <Carried finger={finger} style={[carried.place, aimedStage !== null && carried.lowered]}>
          <View style={styles.lifted}>
            <OpportunityCard opportunity={carried.opportunity} onPress={open} />
          </View>
        </Carried>
      )}
    </View>
  );
}

/**
 * Render few rows: a stage may have hundreds of opportunities, and a drag pages through the stages.
 */
const DRAWING = { initialNumToRender: 6, maxToRenderPerBatch: 4, windowSize: 5 };

/**
 * Stands outside the component so that it is the same function at each render.
 */
const keyOf = ({ key }: BoardRow) => key;

const styles = StyleSheet.create({
  area: { flex: 1 },
  list: { flex: 1 },
  left: { opacity: 0.3 },
  lifted: { transform: [{ rotate: '2deg' }], filter: 'drop-shadow(0 8px 16px rgba(0,0,0,0.6))' },
});
