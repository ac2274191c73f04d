type StageId = number | null;
type Move = {
  to: StageId;
  /** Where the server has the deal, as far as it has said so. */
  from: StageId;
  saving: boolean;
};
/** The deals that stand elsewhere than the last answer says. */
type Moves = ReadonlyMap<number, Move>;

type Ways = {
  send: (id: number, stageId: number) => Promise<unknown>;
  onRefused: (failure: unknown) => void;
};

/**
 * Shows deals where they were moved to while that is being saved. A refused move goes back alone,
 * whatever else was moved meanwhile. The moves of one deal go out one after the other, and of those
 * that wait only the newest.
 */
export function makeMoves({ send, onRefused }: Ways) {
  let moves: Moves = new Map();
  const listeners = new Set<() => void>();
  const show = (next: Moves) => {
    moves = next;
    listeners.forEach((tell) => tell());
  };
  const change = (id: number, some: Partial<Move>) =>
    show(new Map(moves).set(id, { ...moves.get(id)!, ...some }));

  return {
    now: () => moves,
    listen: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** An answer says where all deals are, but for those that are still on their way. */
    answered: () => {
      const onTheirWay = [...moves].filter(([, { saving }]) => saving);
      if (onTheirWay.length < moves.size) show(new Map(onTheirWay));
    },
    move: async (id: number, from: StageId, to: number) => {
      const before = moves.get(id);
      change(id, { to, from: before ? before.from : from, saving: true });
      if (before?.saving) return;

      let refusal: { reason: unknown } | null = null;
      for (let move = moves.get(id)!; move.to !== move.from; move = moves.get(id)!) {
        const { to: sent, from: kept } = move;
        const failure = await send(id, sent as number).then(
          () => null,
          (reason: unknown) => ({ reason }),
        );
        if (!failure) {
          change(id, { from: sent });
        } else if (moves.get(id)!.to === sent) {
          refusal = failure;
          change(id, { to: kept });
        }
      }
      change(id, { saving: false });
      if (refusal) onRefused(refusal.reason);
    },
  };
}
