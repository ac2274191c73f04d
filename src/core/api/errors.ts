import { isAxiosError } from 'axios';

import { fieldsOf, textOf } from './answers';

/** The HTTP status of a failed request, or undefined if there was no response. */
export function httpStatus(failure: unknown): number | undefined {
  return isAxiosError(failure) ? failure.response?.status : undefined;
}

/** Statuses with which a proxy reports that the server behind it didn't respond. */
const GATEWAY_FAILURES = [502, 504];

/** Whether the response was lost: a network error, a timeout or a gateway error. */
export function isUnanswered(failure: unknown): boolean {
  if (!isAxiosError(failure)) return false;
  return !failure.response || GATEWAY_FAILURES.includes(failure.response.status);
}

/**
 * Whether a failed request may still have taken effect: its response was lost or a 5xx. The server
 * often fails after storing, for example when it can't send a mail about the change.
 */
export const mayBeDone = (failure: unknown): boolean =>
  isUnanswered(failure) || (httpStatus(failure) ?? 0) >= 500;

/**
 * Whether the request failed because the session had expired. The server's text for that isn't fit
 * to show.
 */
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

/**
 * A message for the failures that any action can meet: no connection, record deleted, session
 * expired. Undefined for all others.
 */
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
 * The message to show for an error: the server's own, or else `otherwise`; `unanswered` for a lost
 * response. Never the HTTP library's text, such as "Network Error".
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

/** `errorMessage` with the Spanish text for a lost response. */
export const spanishMessage = (failure: unknown, otherwise: string): string =>
  errorMessage(failure, otherwise, OBSTACLES.es.noLine);

/** The first message of each field that the server refused (status 422). */
export function fieldErrors(failure: unknown): Record<string, string> {
  return Object.fromEntries(
    refusedFields(failure).flatMap(([field, [first]]) => (first ? [[field, first]] : [])),
  );
}

/** All validation messages of a 422 response, one per line. */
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

/** Whether the request timed out. The server may still carry it out. */
export function isTimeout(failure: unknown): boolean {
  return isAxiosError(failure) && ['ECONNABORTED', 'ETIMEDOUT'].includes(failure.code ?? '');
}
