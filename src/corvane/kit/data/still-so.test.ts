/*
 * Repeats one guarded action against a record whose email has changed, and counts how often it
 * really runs.
 */
import { ifStillSo } from './still-so';

test('a warning can’t be repeated away while the screen still shows the old record', async () => {
  const act = jest.fn(async () => {});
  const read = jest.fn(async () => ({ email: 'new' }));
  const send = (known: { email: string }) =>
    ifStillSo({ name: 'a', read }, known, (row) => row.email, act);
  const shown = { email: 'old' };
  await expect(send(shown)).rejects.toThrow('changed meanwhile');
  await expect(send(shown)).rejects.toThrow('changed meanwhile');
  // With the read failing, `newest` returns `known` itself, so equal facts alone would let the
  // action through.
  read.mockRejectedValueOnce(new Error('no connection'));
  await expect(send(shown)).rejects.toThrow('changed meanwhile');
  expect(act).not.toHaveBeenCalled();
  await send({ email: 'new' });
  expect(act).toHaveBeenCalledTimes(1);
});
