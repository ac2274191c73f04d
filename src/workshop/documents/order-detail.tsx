/*
 * Shows one order in full and lets the user change its state, edit it, or share the approval link
 * of the quote it came from. `useDocument` supplies the row that the screen reads, which is the
 * list's copy until the order is fetched. Payments and photos have queries of their own, so they
 * can load or fail separately. A change of state runs as a job of `useJobs`, and the form opens
 * beside the frame while `editing` is set.
 */
import { useState } from 'react';

import { useQuery } from '@/core/query/use-query';
import { AppText } from '@/core/ui/app-text';
import { useJobs } from '@/core/ui/use-jobs';
import { ORDER_STATES } from '@/workshop/records/labels';
import { orderQuery, paymentsOf } from '@/workshop/records/queries';
import { trabajos } from '@/workshop/records/resources';
import type { Trabajo } from '@/workshop/records/types';
import { SelectorFlotante } from '@/workshop/ui/floating-selector';

import { shareApprovalLink } from './approval-link';
import { ClientCard } from './client-card';
import { DocumentCard } from './document-card';
import { DocumentFrame } from './document-frame';
import { OrderForm } from './order-form';
import { OrderPayments } from './order-payments';
import { FotosOrden } from './order-photos';
import { useDocument } from './use-document';

type Props = {
  /** The order's data from the list, shown until the order is fetched. */
  given: Trabajo;
  onBack: () => void;
};

export function OrderDetail({ given, onBack }: Props) {
  const { read, row: order } = useDocument(orderQuery(given.id), given);
  // A constant of its own, because TypeScript wouldn't carry a null check on `order.cotizacion_id`
  // over into the callback below.
  const { cotizacion_id } = order;
  const payments = useQuery(paymentsOf(order.id));
  const [editing, setEditing] = useState(false);
  const name = `Orden #${order.id}`;
  const { busy, content, run } = useJobs<string>(`state of own order ${order.id}`, name);

  const changeState = (estado: string) => {
    // Picking the state that the order already has sends no request.
    if (estado === order.estado) return;
    const change = () => trabajos.actualizar(order.id, { estado });
    // The chosen state goes along as the job's `content`. The selector shows `content ??
    // order.estado`, so the choice is visible before the order's row has changed.
    const how = { content: estado, whyNot: 'Intenta nuevamente.' };
    void run(estado, change, 'No se pudo actualizar', how);
  };

  return (
    <>
      <DocumentFrame
        name={name}
        onBack={onBack}
        control={
          <SelectorFlotante
            etiqueta="Cambiar estado de la orden"
            amarillo
            valor={content ?? order.estado}
            opciones={ORDER_STATES}
            disabled={busy || read.isPending || read.isError}
            onChange={changeState}
          />
        }
        title={order.titulo}
        total={order.precio}
        read={read}
        actions={[
          { title: 'Editar orden', primary: true, run: () => setEditing(true) },
          cotizacion_id != null && {
            title: 'Compartir enlace y factura del anticipo',
            // The link belongs to the quote, so it takes the quote's id and not the order's. An
            // order without a quote puts `false` in the list instead of this action.
            run: () => shareApprovalLink(cotizacion_id, order.titulo),
          },
        ]}
      >
        <ClientCard id={order.cliente_id} />
        <DocumentCard label="DETALLES DE LA ORDEN">
          <AppText>{order.descripcion || 'Sin descripción adicional'}</AppText>
          <AppText kind="muted">
            {`Entrega: ${order.fecha_entrega?.slice(0, 10) || 'Por definir'}`}
          </AppText>
          {cotizacion_id != null && (
            <AppText kind="muted">{`Cotización de origen #${cotizacion_id}`}</AppText>
          )}
        </DocumentCard>
        <FotosOrden id={order.id} />
        <OrderPayments price={order.precio} payments={payments} />
      </DocumentFrame>
      {editing && <OrderForm order={order} onClose={() => setEditing(false)} />}
    </>
  );
}
