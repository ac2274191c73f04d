import { inThisSpace } from '@/core/spaces/active-workstation';

/** The last action of each queue, by queue name. */
const last = new Map<string, Promise<unknown>>();

/**
 * Queues `act` behind earlier actions with the same queue name, even failed ones. `act` runs in the
 * space (workstation) that is active at the call.
 */
export async function inTurn<Result>(name: string, act: () => Promise<Result>): Promise<Result> {
  const before = last.get(name);
  const turn = before ? before.then(inThisSpace(act)) : act();
  const end = turn.catch(() => undefined);
  last.set(name, end);
  void end.then(() => last.get(name) === end && last.delete(name));
  return turn;
}
