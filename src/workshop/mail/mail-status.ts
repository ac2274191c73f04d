/**
 * Turns a message's direction into its Spanish label; an unknown one reads as not yet confirmed.
 */
const LABELS = new Map([
  ['inbound', 'Recibido'],
  ['outbound', 'Envío por confirmar'],
  ['queued', 'Enviando'],
  ['sending', 'Enviando'],
  ['sent', 'Enviado'],
  ['failed', 'No enviado'],
]);

/** The label for a message's status. */
export const mailStatus = (direction: string): string =>
  LABELS.get(direction) ?? 'Envío por confirmar';
