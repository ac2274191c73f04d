import { isFreshStart } from '@/core/device/fresh-start';

/**
 * After a restart for a sign-out or a change of user, the launch link is ignored: it was meant for
 * the previous user.
 */
export const redirectSystemPath = ({ path, initial }: { path: string; initial: boolean }) =>
  initial && isFreshStart ? '/' : path;
