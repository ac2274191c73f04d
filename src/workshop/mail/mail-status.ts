const LABELS = new Map([
  ['inbound', 'Recibido'],
  ['outbound', 'Envío por confirmar'],
  ['queued', 'Enviando'],
  ['sending', 'Enviando'],
  ['sent', 'Enviado'],
  ['failed', 'No enviado'],
]);

/** Where a message stands, in words. */
export const mailStatus = (direction: string): string =>
  LABELS.get(direction) ?? 'Envío por confirmar';
