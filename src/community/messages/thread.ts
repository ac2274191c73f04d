import { replaceEqualDeep } from '@tanstack/react-query';

import type { HiloMensajes, MensajeDirecto } from './api';

/** The part of a conversation that is held here. It has no gaps. */
export type Hilo = {
  /** The newest first. */
  mensajes: MensajeDirecto[];
  /** The cursor of the page before the oldest of them; null when that is the first ever written. */
  anterior: number | null;
};

export const HILO_VACIO: Hilo = { mensajes: [], anterior: null };

/**
 * Takes in the newest page. Messages that it no longer reaches stay, as long as it goes on where
 * the held ones end. After a long absence it may not, and then the conversation begins anew with it.
 */
export function conPaginaNueva(hilo: Hilo, pagina: HiloMensajes): Hilo {
  const conocidos = new Map(hilo.mensajes.map((mensaje) => [mensaje.id, mensaje]));
  // What is as before stays the same object, so that nobody draws it again.
  const nuevos = delNuevoAlViejo(pagina).map((m) => replaceEqualDeep(conocidos.get(m.id), m));
  const limite = nuevos.at(-1)?.id ?? Infinity;
  const seToca = !!hilo.mensajes[0] && hilo.mensajes[0].id >= limite;
  if (!seToca) return { mensajes: nuevos, anterior: cursorDe(pagina) };
  const viejos = hilo.mensajes.filter(({ id }) => id < limite);
  return { mensajes: [...nuevos, ...viejos], anterior: hilo.anterior };
}

/** Takes in the page that was asked for with a cursor, unless the conversation began anew since. */
export function conPaginaAnterior(hilo: Hilo, pagina: HiloMensajes, cursor: number): Hilo {
  if (hilo.anterior !== cursor) return hilo;
  const limite = hilo.mensajes.at(-1)?.id ?? Infinity;
  const viejos = delNuevoAlViejo(pagina).filter(({ id }) => id < limite);
  return { mensajes: [...hilo.mensajes, ...viejos], anterior: cursorDe(pagina) };
}

const delNuevoAlViejo = ({ messages }: HiloMensajes) => [...messages].sort((a, b) => b.id - a.id);

const cursorDe = ({ has_more, next_before_id }: HiloMensajes) =>
  (has_more && next_before_id) || null;
