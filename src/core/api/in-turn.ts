import { inThisSpace } from '@/core/spaces/active-workstation';

/** The tail of each `inTurn` queue, by queue name. */
const last = new Map<string, Promise<unknown>>();

/**
 * Queues `act` behind earlier actions of the same name, even failed ones. It runs in the caller's
 * space.
 */
export async function inTurn<Result>(name: string, act: () => Promise<Result>): Promise<Result> {
  const before = last.get(name);
  const turn = before ? before.then(inThisSpace(act)) : act();
  const end = turn.catch(() => undefined);
  last.set(name, end);
  void end.then(() => last.get(name) === end && last.delete(name));
  return turn;
}
