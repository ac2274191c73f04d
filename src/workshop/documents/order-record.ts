import { trabajos } from '@/workshop/records/resources';
import type { Trabajo } from '@/workshop/records/types';

/** The editable fields of an order, as texts for its form. */
export const orderForm = ({ titulo, descripcion, fecha_entrega }: Trabajo) => ({
  titulo: titulo ?? '',
  descripcion: descripcion ?? '',
  fecha_entrega: fecha_entrega?.slice(0, 10) ?? '',
});

const bodyOf = ({ fecha_entrega, ...texts }: ReturnType<typeof orderForm>) => ({
  ...texts,
  fecha_entrega: fecha_entrega || null,
});

/** Reads and writes one order for its form. */
export const orderRecord = (id: number) => trabajos.record(id, orderForm, bodyOf);
