import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useQuery } from '@/core/query/use-query';
import { AppText } from '@/core/ui/app-text';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { ORDER_STATES } from '@/workshop/records/labels';
import { orderQuery, paymentsOf, refreshWorkshop } from '@/workshop/records/queries';
import type { Trabajo } from '@/workshop/records/types';
import { SelectorFlotante } from '@/workshop/ui/floating-selector';

import { shareApprovalLink } from './approval-link';
import { amountOf } from './balance';
import { changeOrder } from './change-order';
import { ClientCard, useDocumentClient } from './client-card';
import { DocumentCard } from './document-card';
import { DocumentFrame } from './document-frame';
import { OrderForm } from './order-form';
import { OrderPayments } from './order-payments';
import { FotosOrden } from './order-photos';
import { orderPhotosQuery } from './order-photos-api';

type Props = {
  /** As the list has it, until it is read. */
  given: Trabajo;
  onBack: () => void;
};

export function OrderDetail({ given, onBack }: Props) {
  const cache = useQueryClient();
  const read = useQuery(orderQuery(given.id));
  const order = read.data ?? given;
  const { cotizacion_id } = order;
  const client = useDocumentClient(order.cliente_id);
  const payments = useQuery(paymentsOf(order.id));
  const [editing, setEditing] = useState(false);
  const { busy: changing, run } = useOneAtATime();

  const changeState = (estado: string) => {
    if (estado === order.estado) return;
    void run(async () => {
      try {
        await changeOrder(cache, order, { estado });
        void refreshWorkshop(cache);
      } catch {
        showAlert('No se pudo actualizar', 'Intenta nuevamente.');
      }
    });
  };

  return (
    <>
      <DocumentFrame
        name={`Orden #${order.id}`}
        onBack={onBack}
        control={
          <SelectorFlotante
            etiqueta="Cambiar estado de la orden"
            amarillo
            valor={order.estado}
            opciones={ORDER_STATES}
            disabled={changing || read.isPending || read.isError}
            onChange={changeState}
          />
        }
        title={order.titulo}
        total={amountOf(order.precio)}
        read={read}
        onRefresh={() =>
          Promise.all([
            read.refetch(),
            client.refresh(),
            payments.refetch(),
            cache.invalidateQueries(orderPhotosQuery(order.id)),
          ])
        }
        actions={[
          { title: 'Editar orden', primary: true, run: () => setEditing(true) },
          cotizacion_id != null && {
            title: 'Compartir enlace y factura del anticipo',
            run: () => shareApprovalLink(cache, cotizacion_id, order.titulo),
          },
        ]}
      >
        <ClientCard client={client} />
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
