import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { Fila } from '@/core/ui/row';
import { Cargando } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { PerfilDocumento } from '@/workshop/documents/document-detail';
import { RecordList } from '@/workshop/lists/record-list';
import { useListaTaller } from '@/workshop/lists/use-workshop-list';
import { useHandedClient } from '@/workshop/navigation/use-handed-client';
import { askToDelete } from '@/workshop/records/ask-to-delete';
import { ETIQUETA_ESTADO } from '@/workshop/records/labels';
import { dinero } from '@/workshop/records/money';
import { colorEstadoOrden } from '@/workshop/records/order-colors';
import { refreshWorkshop } from '@/workshop/records/queries';
import { trabajos } from '@/workshop/records/resources';
import type { Trabajo } from '@/workshop/records/types';

import { NewOrderForm } from './new-order-form';
import { useHandedOrder } from './use-handed-order';

/** The workshop's orders. One of them opens in place of the list. */
export function Trabajos() {
  const cache = useQueryClient();
  const list = useListaTaller<Trabajo>('trabajos');
  const [shown, setShown] = useState<Trabajo | null>(null);
  // Each form has a number of its own: a late answer to one must not close the next.
  const [form, setForm] = useState({ number: 0, open: false, clientId: null as number | null });
  const openForm = (clientId: number | null) =>
    setForm(({ number }) => ({ number: number + 1, open: true, clientId }));
  const closeForm = () =>
    setForm((current) => (current.number === form.number ? { ...current, open: false } : current));

  useHandedClient((clientId) => {
    setShown(null);
    openForm(clientId);
  });
  const looking = useHandedOrder(setShown);

  const remove = ({ id, titulo }: Trabajo) =>
    askToDelete('Borrar trabajo', titulo, async () => {
      await trabajos.borrar(id);
      await refreshWorkshop(cache);
    });

  if (shown) {
    return (
      <PerfilDocumento documento={{ tipo: 'orden', dato: shown }} onVolver={() => setShown(null)} />
    );
  }
  return (
    <PantallaTaller titulo="Trabajos" onNuevo={() => openForm(null)}>
      {looking ? (
        <Cargando />
      ) : (
        <RecordList
          list={list}
          empty="Todavía no hay trabajos."
          renderRow={(row) => (
            <Fila
              titulo={row.titulo}
              detalle={row.fecha_entrega ? `Entrega ${row.fecha_entrega}` : 'Sin fecha de entrega'}
              derecha={dinero(row.precio)}
              etiqueta={ETIQUETA_ESTADO[row.estado] ?? row.estado}
              colorEtiqueta={colorEstadoOrden(row.estado)}
              onPress={() => setShown(row)}
              onLongPress={() => void remove(row)}
            />
          )}
        />
      )}
      {form.open && <NewOrderForm key={form.number} clientId={form.clientId} onClose={closeForm} />}
    </PantallaTaller>
  );
}
