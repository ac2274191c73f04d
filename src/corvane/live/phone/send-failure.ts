/*
 * Turns whatever was thrown when an SMS failed into a sentence for the user, and decides whether
 * the refusal is final. `extractApiErrorMessage` finds the raw text, and
 * `humanizeSendBlockMessage` then replaces known codes in it. `isLegalBlock` reads the raw text
 * instead, because the readable sentences no longer contain the codes it looks for.
 */
import { fieldsOf } from '@/core/api/answers';

const DEFAULT_TEXT = 'The message could not be sent. Please try again.';
const TIMED_OUT = 'The request timed out. Check your connection and try again.';
const UNREACHABLE = "Couldn't reach the server. Check your connection and try again.";
const DO_NOT_TEXT = "This recipient is marked do-not-text, so SMS can't be sent to them.";
const OPTED_OUT = "This recipient opted out of messages, so we can't text them.";
const QUIET_HOURS =
  "Quiet hours — it's outside the hours when texting this recipient is allowed. Send it during their local daytime hours.";

/**
 * Keep this free of the `g` flag: `test` would then remember its position from one call to the
 * next.
 */
const LEGAL_BLOCK =
  /cannot be overridden|legal block|legal opt-?out|quiet_hours|dnd_sms|opted out/i;
const QUIET_MARKER = /quiet_hours\s*\(([^)]*)\)/i;
/**
 * The allowed hours in the server's refusal of an SMS, such as "America/Chicago 21:40 — outreach
 * allowed 8:00-20:00 local".
 */
const QUIET_DETAILS = /^(\S+)\s+(\d{1,2}:\d{2})\s*[—–-]\s*outreach allowed\s+(.+?)\s*local\s*$/i;

/** The error message for a failed SMS. */
export const describeSendFailure = (failure: unknown, fallback = DEFAULT_TEXT): string =>
  humanizeSendBlockMessage(extractApiErrorMessage(failure, fallback));

/** Whether the server refused an SMS for a legal reason, so that a retry can't help. */
export const isLegalBlock = (failure: unknown): boolean =>
  getApiErrorStatus(failure) === 422 && LEGAL_BLOCK.test(extractApiErrorMessage(failure, ''));

/**
 * Null when no response came, so a connection error never counts as a legal block.
 */
export function getApiErrorStatus(failure: unknown): number | null {
  const { response } = fieldsOf(failure);
  const { status } = fieldsOf(response);
  return typeof status === 'number' ? status : null;
}

/** The best message for a failure: the server's, else one derived from the connection error. */
export function extractApiErrorMessage(failure: unknown, fallback = DEFAULT_TEXT): string {
  const { response, data, code, message } = fieldsOf(failure);
  const answered = fieldsOf(response).data;
  // A body that is no object, such as an HTML page, is passed over for the failure's own `data`.
  const body = fieldsOf(isObject(answered) ? answered : data);
  const told = said(body.message) ?? said(body.error) ?? firstRefusal(body.errors);
  if (told) return told;

  // With a response the server was reached, so blaming the connection would mislead. A failure
  // without code or message gives no hint either.
  const isSilent = code == null && typeof message !== 'string';
  if (response != null || isSilent) return fallback;
  const timedOut =
    code === 'ECONNABORTED' || /timeout/i.test(typeof message === 'string' ? message : '');
  return timedOut ? TIMED_OUT : UNREACHABLE;
}

/** Turns the server's code for a refusal into a readable sentence. */
export function humanizeSendBlockMessage(text: string | null | undefined): string {
  if (!text?.trim()) return DEFAULT_TEXT;
  const reason = text
    .trim()
    .replace(/^blocked:\s*/i, '')
    .trim();

  const [marker, details = ''] = QUIET_MARKER.exec(reason) ?? [];
  if (marker) {
    // "America/New_York 21:40 — outreach allowed 8:00 - 20:00 local" gives that zone, "21:40" and
    // "8:00 - 20:00". Details in another form, such as "late", get the general sentence.
    const [, zone, time, window] = QUIET_DETAILS.exec(details.trim()) ?? [];
    if (!zone) return QUIET_HOURS;
    return `Quiet hours — it's ${time} in ${zone.replace(/_/g, ' ')}. Texting is only allowed ${window} local time, so this message can't go out yet. Send it during those hours.`;
  }
  // Must come before the opt-out check: "DND_SMS, opted out" matches both.
  if (/dnd_sms|do-not-sms|do not sms/i.test(reason)) return DO_NOT_TEXT;
  if (/opted out|opt-out|optout|do-not-contact/i.test(reason)) return OPTED_OUT;
  return reason;
}

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/**
 * Blank text becomes undefined, so that `??` moves on to the next source.
 */
const said = (value: unknown): string | undefined =>
  (typeof value === 'string' && value.trim()) || undefined;

/**
 * A field may hold one refusal or a list. From `{ from: [' ', 3], to: [' Not a number. '] }` it
 * skips `from` and returns "Not a number."
 */
function firstRefusal(errors: unknown): string | undefined {
  return Object.values(fieldsOf(errors))
    .map((refusal) => [refusal].flat().map(said).find(Boolean))
    .find(Boolean);
}
