import { makeMoves } from './moves';

/** A server that answers when told to. */
function tryMoves() {
  const sent: { stage: number; accept: () => void; refuse: () => void }[] = [];
  const heard: string[] = [];
  const moves = makeMoves({
    send: (id, stage) =>
      new Promise<void>((accept, refuse) => sent.push({ stage, accept, refuse: () => refuse() })),
    onRefused: () => heard.push('refused'),
  });
  const stageOf = (id: number) => moves.now().get(id)?.to;
  const answer = async (i: number, how: 'accept' | 'refuse') => {
    sent[i]![how]();
    await new Promise(setImmediate);
  };
  return { moves, sent, heard, stageOf, answer };
}

test('a refused move goes back alone, whatever was moved and read meanwhile', async () => {
  const { moves, heard, stageOf, answer } = tryMoves();
  void moves.move(1, 10, 11);
  void moves.move(2, 10, 12);
  await answer(1, 'accept');
  moves.answered();
  expect([stageOf(1), stageOf(2)]).toEqual([11, undefined]);
  void moves.move(2, 12, 13);
  await answer(0, 'refuse');
  expect([stageOf(1), stageOf(2)]).toEqual([10, 13]);
  expect(heard).toEqual(['refused']);
});

test.each([
  ['refuse', 'accept', 13, []],
  ['refuse', 'refuse', 10, ['refused']],
  ['accept', 'refuse', 11, ['refused']],
] as const)(
  'moved on while it is being saved, %s then %s: it ends in %i',
  async (first, second, end, told) => {
    const { moves, sent, heard, stageOf, answer } = tryMoves();
    void moves.move(1, 10, 11);
    void moves.move(1, 11, 12);
    void moves.move(1, 12, 13);
    expect(sent).toHaveLength(1);
    await answer(0, first);
    expect(stageOf(1)).toBe(13);
    await answer(1, second);
    expect(sent.map(({ stage }) => stage)).toEqual([11, 13]);
    expect(stageOf(1)).toBe(end);
    expect(heard).toEqual(told);
  },
);
