/*
 * Runs two actions through `useInTurn`, the first of which stays open until the test rejects it,
 * so that the queue can be checked while blocked and afterwards.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useInTurn } from './use-in-turn';

test('what is to be sent waits for what is on its way, and goes out even if that fails', async () => {
  const { result } = renderHook(useInTurn);
  const sent: string[] = [];
  let fail!: () => void;
  const first = () =>
    new Promise((_, reject) => (fail = reject)).finally(() => sent.push('photos'));
  await act(async () => {
    result.current.run(first).catch(() => sent.push('told'));
    void result.current.run(async () => sent.push('note'));
  });
  expect([result.current.busy, sent]).toEqual([true, []]);
  await act(async () => fail());
  // The caller still gets the rejection; only the queue's own copy swallows it.
  expect([result.current.busy, sent]).toEqual([false, ['photos', 'told', 'note']]);
});
