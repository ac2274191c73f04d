import { serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';

export const tellFailure = (failure: unknown): void =>
  showAlert(
    'No se pudo completar',
    serverMessage(failure) ?? 'Tus datos siguen aquí. Revisa tu conexión e intenta de nuevo.',
  );
