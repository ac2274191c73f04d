export const FOLLOW_UP = 'Follow-up needed';

/** How a call may have gone, in the order offered. */
export const CALL_OUTCOMES = [
  FOLLOW_UP,
  'Completed',
  'Left voicemail',
  'No answer',
  'Wrong number',
  'Not interested',
] as const;

export type CallOutcome = (typeof CALL_OUTCOMES)[number];
