/*
 * Chooses a Spanish message for a failed dashboard request, first by HTTP status, then by timeout,
 * then by whether there was a status at all.
 */
import { httpStatus, isTimeout } from '@/core/api/errors';

/** The error message when the dashboard's figures can't be loaded. */
export function dashboardLoadError(failure: unknown): string {
  const status = httpStatus(failure);
  switch (status) {
    case 403:
      return 'Tu rol no tiene acceso al dashboard de esta workstation. Puedes usar los módulos disponibles abajo.';
    case 401:
      return 'Tu sesión venció. Vuelve a iniciar sesión.';
    case 422:
      return 'No se pudo consultar este período o workstation. Vuelve a seleccionar la workstation.';
  }
  // Must precede the undefined check, since a timeout without a response has no status either.
  if (isTimeout(failure)) return 'El dashboard tardó demasiado en responder. Intenta de nuevo.';
  if (status === undefined) return 'No se pudo conectar con el servidor. Revisa tu conexión.';
  return `El servidor no pudo cargar las estadísticas (error ${status}). Puedes seguir usando el menú.`;
}
