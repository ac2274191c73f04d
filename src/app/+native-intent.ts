import { isFreshStart } from '@/core/device/fresh-start';

/** The link that once opened the app was for who was signed in then. */
export const redirectSystemPath = ({ path, initial }: { path: string; initial: boolean }) =>
  initial && isFreshStart ? '/' : path;
