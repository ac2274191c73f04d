export const FOLLOW_UP = 'Follow-up needed';

/** The possible outcomes of a call, in the order in which the user can choose them. */
export const CALL_OUTCOMES = [
  FOLLOW_UP,
  'Completed',
  'Left voicemail',
  'No answer',
  'Wrong number',
  'Not interested',
] as const;

export type CallOutcome = (typeof CALL_OUTCOMES)[number];
