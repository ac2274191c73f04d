import type { ContactoMensajes } from './api';

/** The members whose name holds the text. Somebody without a name can't be shown. */
export function contactosQueCoinciden(
  contactos: ContactoMensajes[],
  busqueda: string,
): ContactoMensajes[] {
  const buscado = busqueda.toLowerCase();
  return contactos.filter(({ name }) => name && name.toLowerCase().includes(buscado));
}

/** What stands under a member's name: how the conversation stopped, or an invitation to begin one. */
export function ultimaLinea({ last_message: ultimo }: ContactoMensajes): string {
  if (!ultimo) return 'Iniciar conversación';
  return `${ultimo.is_from_me ? 'Tú: ' : ''}${ultimo.message || 'Archivo adjunto'}`;
}
