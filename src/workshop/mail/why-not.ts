import { serverMessage } from '@/core/api/errors';

export const NOT_DONE = 'No se pudo completar';

export const whyNot = (failure: unknown): string =>
  serverMessage(failure) ?? 'Tus datos siguen aquí. Revisa tu conexión e intenta de nuevo.';
