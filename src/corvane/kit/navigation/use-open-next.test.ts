/*
 * Checks that `useOpenNext` waits for the screen to be in front and then opens only once.
 */
import { renderHook } from '@testing-library/react-native';

import { useOpenNext } from './use-open-next';

/**
 * Read on each render, so a change takes effect at the next `rerender`.
 */
let mockInFront = true;
jest.mock('./router', () => ({ useIsFocused: () => mockInFront }));

test('what comes next opens once, and not over another screen', async () => {
  const open = jest.fn();
  type Props = { next: number | null };
  const { rerender } = await renderHook(({ next }: Props) => useOpenNext(next, open), {
    initialProps: { next: null },
  });
  mockInFront = false;
  await rerender({ next: 12 });
  expect(open).not.toHaveBeenCalled();
  mockInFront = true;
  await rerender({ next: 12 });
  // Neither `next` nor the focus has changed, so the effect doesn't run again.
  await rerender({ next: 12 });
  expect(open.mock.calls).toEqual([[12]]);
});
