/*
 * Shows a failure as an alert, with the server's message or, if there is none, a hint about the
 * connection.
 */
import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';

export const NOT_DONE = 'No se pudo completar';

export const whyNot = (failure: unknown): string =>
  serverMessage(failure) ?? 'Tus datos siguen aquí. Revisa tu conexión e intenta de nuevo.';

export const tellFailure = (failure: unknown): void => showAlert(NOT_DONE, whyNot(failure));
