/**
 * Turns an order's status into the Spanish text shown to the user. Only the table's own keys
 * count, so an unknown status, or an inherited name such as "toString", gets the general
 * "Verificando pedido" label.
 */
const LABELS: Record<string, string> = {
  checkout_pending: 'Esperando confirmación del pago',
  test_paid: 'Prueba completada · no registra un dominio real',
  paid: 'Preparando registro',
  registering: 'Registrando dominio',
  registration_pending: 'Registro en proceso',
  dns_pending: 'Configurando dominio y correo',
  active: 'Dominio y correo listos',
  expired: 'Solicitud no completada',
  refund_pending: 'Reembolso en proceso',
  refunded: 'Pago reembolsado',
  registration_review: 'Registro detenido · requiere revisión',
};

/** The label for the status of a domain order. */
export const domainStatus = (status: string): string =>
  Object.hasOwn(LABELS, status) ? LABELS[status]! : 'Verificando pedido';
