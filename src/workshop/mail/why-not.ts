/*
 * Words a failure for the user, with one fallback text for both cases.
 */
import { errorMessage } from '@/core/api/errors';

export const NOT_DONE = 'No se pudo completar';

const NOTHING_LOST = 'Tus datos siguen aquí. Revisa tu conexión e intenta de nuevo.';

export const whyNot = (failure: unknown): string =>
  errorMessage(failure, NOTHING_LOST, NOTHING_LOST);
