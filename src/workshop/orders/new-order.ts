import { readNumber } from '@/core/format/read-number';

/** The fields of the form for a new order. */
type NewOrder = Record<'titulo' | 'descripcion' | 'precio' | 'fecha_entrega' | 'estado', string>;

export const NEW_ORDER: NewOrder = {
  titulo: '',
  descripcion: '',
  precio: '',
  fecha_entrega: '',
  estado: 'en_proceso',
};

/** The request body, or null if the price is invalid: no screen could correct it later. */
export function orderBody(order: NewOrder, clientId: number | null) {
  const precio = order.precio.trim() ? readNumber(order.precio) : 0;
  if (precio === null || precio < 0) return null;
  return {
    cliente_id: clientId,
    titulo: order.titulo.trim(),
    descripcion: order.descripcion.trim() || null,
    estado: order.estado,
    precio,
    fecha_entrega: order.fecha_entrega.trim() || null,
  };
}
