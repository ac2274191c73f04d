import { isAxiosError } from 'axios';

import { fieldsOf, textOf } from './answers';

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

const OBSTACLES = {
  es: {
    noLine: 'Revisa tu conexión e intenta de nuevo.',
    signedOut: 'Tu sesión había terminado. Intenta de nuevo.',
    gone: 'Ya no está disponible: alguien lo borró.',
  },
  en: {
    noLine: "Couldn't reach the server. Check your connection and try again.",
    signedOut: 'Your session had ended. Please try again.',
    gone: 'It isn’t there any more: somebody deleted it.',
  },
};

/** What stood in the way of a deed, whatever it was, in words. Nothing where the server refused it. */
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
 * Why something came to nothing, for the person: what the server says, else the app's own words, else the
 * given ones. The connection's own, such as "Network Error", help nobody.
 */
export function errorMessage(
  failure: unknown,
  otherwise: string,
  unanswered = OBSTACLES.en.noLine,
): string {
  if (!isAxiosError(failure)) return (failure instanceof Error && failure.message) || otherwise;
  if (isUnanswered(failure)) return unanswered;
  if (wasSignedOut(failure)) return otherwise;
  const [refused] = Object.values(fieldErrors(failure));
  return refused ?? (textOf(fieldsOf(failure.response?.data).message) || otherwise);
}

/** The same in Spanish. */
export const spanishMessage = (failure: unknown, otherwise: string): string =>
  errorMessage(failure, otherwise, OBSTACLES.es.noLine);

/** The first message of each field that the server refused (status 422). */
export function fieldErrors(failure: unknown): Record<string, string> {
  return Object.fromEntries(
    refusedFields(failure).flatMap(([field, [first]]) => (first ? [[field, first]] : [])),
  );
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
