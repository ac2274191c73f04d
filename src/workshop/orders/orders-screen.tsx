/*
 * Lists the workshop's orders and opens one of them, or the form for a new one, on top of the
 * list. Two independent states decide what is shown: the opened order and the open form. Both can
 * be set by a tap or from outside, by a client passed in the route or by an order that
 * `useAskedOrder` looks up. Deleting starts with a long press on a row and goes through
 * `useDeletion`, which the list also receives.
 */
import { useState } from 'react';

import { useOpenedByRoute } from '@/core/navigation/use-opened-by-route';
import { Fila } from '@/core/ui/row';
import { Cargando } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { PerfilDocumento } from '@/workshop/documents/document-detail';
import { RecordList } from '@/workshop/lists/record-list';
import { ETIQUETA_ESTADO } from '@/workshop/records/labels';
import { dinero } from '@/workshop/records/money';
import { colorEstadoOrden } from '@/workshop/records/order-colors';
import { trabajos } from '@/workshop/records/resources';
import type { Trabajo } from '@/workshop/records/types';
import { useDeletion } from '@/workshop/records/use-deletion';
import { WithDetail } from '@/workshop/ui/with-detail';

import { NewOrderForm } from './new-order-form';
import { useAskedOrder } from './use-asked-order';

/**
 * The list of the workshop's orders. An opened order covers the list, which keeps its scroll
 * position.
 */
export function Trabajos() {
  // Holds the row as it was when opened, not just its id.
  const [shown, setShown] = useState<Trabajo | null>(null);
  const [form, setForm] = useState<{ clientId: number | null; opened: number } | null>(null);
  // The time serves as the form's key, so opening the form again mounts a fresh one with empty
  // state, even for the same client.
  const openForm = (clientId: number | null) => setForm({ clientId, opened: Date.now() });

  // An open order is closed first, so that closing the form leads back to the list.
  useOpenedByRoute('nuevoClienteId', (clientId) => {
    setShown(null);
    openForm(clientId);
  });
  // Hands the order over through `setShown`; while `looking` is set, a loading indicator stands
  // above the list.
  const looking = useAskedOrder(setShown);

  const deletion = useDeletion('Borrar trabajo');
  // The request is passed as a function, so it isn't sent before `ask` decides to call it.
  const remove = ({ id, titulo }: Trabajo) =>
    void deletion.ask(id, titulo, () => trabajos.borrar(id));

  // The form is a sibling of `WithDetail`, not a child, so opening or closing an order doesn't
  // unmount it.
  return (
    <>
      <WithDetail
        detail={
          shown && (
            <PerfilDocumento
              documento={{ tipo: 'orden', dato: shown }}
              onVolver={() => setShown(null)}
            />
          )
        }
      >
        <PantallaTaller titulo="Trabajos" onNuevo={() => openForm(null)}>
          {looking && <Cargando />}
          <RecordList<Trabajo>
            resource="trabajos"
            deletion={deletion}
            empty="Todavía no hay trabajos."
            renderRow={(row) => (
              <Fila
                titulo={row.titulo}
                detalle={
                  row.fecha_entrega ? `Entrega ${row.fecha_entrega}` : 'Sin fecha de entrega'
                }
                derecha={dinero(row.precio)}
                etiqueta={ETIQUETA_ESTADO[row.estado] ?? row.estado}
                colorEtiqueta={colorEstadoOrden(row.estado)}
                onPress={() => setShown(row)}
                onLongPress={() => remove(row)}
              />
            )}
          />
        </PantallaTaller>
      </WithDetail>
      {form && (
        <NewOrderForm
          key={form.opened}
          clientId={form.clientId}
          // Close only this form: the user may have opened another one before its save has ended.
          onClose={() => setForm((now) => (now === form ? null : now))}
        />
      )}
    </>
  );
}
