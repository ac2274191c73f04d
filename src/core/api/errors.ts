import { isAxiosError } from 'axios';

/** The status of the server's answer, or undefined when there was no answer at all. */
export function httpStatus(failure: unknown): number | undefined {
  return isAxiosError(failure) ? failure.response?.status : undefined;
}

/** What stands before the server says so when the server itself doesn't answer. */
const GATEWAY_FAILURES = [502, 504];

/** The server gave no answer. It may still have done what was asked. */
export function isUnanswered(failure: unknown): boolean {
  if (!isAxiosError(failure)) return false;
  return !failure.response || GATEWAY_FAILURES.includes(failure.response.status);
}

/**
 * The same for an error of the server's own. Many come after what was asked is done, as when a mail about
 * it can't be sent.
 */
export const mayBeDone = (failure: unknown): boolean =>
  isUnanswered(failure) || (httpStatus(failure) ?? 0) >= 500;

/** The session had ended by then. What the server says of that are no words for people. */
const wasSignedOut = (failure: unknown): boolean =>
  httpStatus(failure) === 401 && isAxiosError(failure) && !!failure.config?.headers?.Authorization;

/** What the server itself says about the failure, when it says anything. */
export function serverMessage(failure: unknown): string | undefined {
  if (wasSignedOut(failure)) return undefined;
  const message = isAxiosError(failure) ? failure.response?.data?.message : undefined;
  return typeof message === 'string' && message ? message : undefined;
}

/** What went wrong in words: the server's, else the failure's own, else the given ones. */
export function errorMessage(failure: unknown, fallback: string): string {
  const own = failure instanceof Error ? failure.message : '';
  return serverMessage(failure) || own || fallback;
}

const OBSTACLES = {
  es: {
    noLine: 'Revisa tu conexión e intenta de nuevo.',
    signedOut: 'Tu sesión había terminado. Intenta de nuevo.',
    gone: 'Ya no está disponible: alguien lo borró.',
  },
  en: {
    noLine: 'Check your connection and try again.',
    signedOut: 'Your session had ended. Please try again.',
    gone: 'It isn’t there any more: somebody deleted it.',
  },
};

/** What stood in the way whatever was asked, in words for the members. Nothing where it was refused. */
export function obstacleOf(
  failure: unknown,
  language: keyof typeof OBSTACLES = 'es',
): string | undefined {
  const { noLine, signedOut, gone } = OBSTACLES[language];
  if (isUnanswered(failure)) return noLine;
  if (httpStatus(failure) === 404) return gone;
  return wasSignedOut(failure) ? signedOut : undefined;
}

/**
 * What went wrong in Spanish words. The connection's own, such as "Network Error", tell the members
 * nothing.
 */
export function spanishMessage(failure: unknown, fallback: string): string {
  if (!isAxiosError(failure)) return errorMessage(failure, fallback);
  const own = isUnanswered(failure) ? undefined : serverMessage(failure);
  return own ?? obstacleOf(failure) ?? fallback;
}

/** The first message of each field that the server refused (status 422). */
export function fieldErrors(failure: unknown): Record<string, string> {
  return Object.fromEntries(
    refusedFields(failure).flatMap(([field, [first]]) => (first ? [[field, first]] : [])),
  );
}

/** Why a request failed, for the person: the first refused field, else the server's words, else the given ones. */
export function apiError(failure: unknown, fallback: string): string {
  const [refused] = Object.values(fieldErrors(failure));
  return refused ?? serverMessage(failure) ?? fallback;
}

/** All that the server says about what it refused, a line for each message. */
export const everyFieldError = (failure: unknown): string =>
  refusedFields(failure)
    .flatMap(([, messages]) => messages)
    .join('\n');

function refusedFields(failure: unknown): [field: string, messages: string[]][] {
  const errors = isAxiosError(failure) ? failure.response?.data?.errors : undefined;
  if (!errors || typeof errors !== 'object') return [];
  return Object.entries(errors as Record<string, unknown>).map(([field, messages]) => [
    field,
    [messages].flat().filter((message): message is string => typeof message === 'string'),
  ]);
}

/** The time ran out; the server may still have done what was asked. */
export function isTimeout(failure: unknown): boolean {
  return isAxiosError(failure) && ['ECONNABORTED', 'ETIMEDOUT'].includes(failure.code ?? '');
}
