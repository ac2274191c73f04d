/*
 * Shows a quote with its client and lines, and offers to edit it, share it, mail it or open the
 * order made from it. `QuoteDetail` only remembers which order is open and lays `OrderDetail` over
 * the quote, while `Quote` reads the data and reports the chosen order through `onOrder`. Whether
 * the quote is accepted decides about the lookup of the order, the edit action and the label of
 * the main action.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useQuery } from '@/core/query/use-query';
import { AppText } from '@/core/ui/app-text';
import { ETIQUETA_ESTADO } from '@/workshop/records/labels';
import { dinero } from '@/workshop/records/money';
import { ordersOf, quoteQuery } from '@/workshop/records/queries';
import { lineTotal } from '@/workshop/records/quote-total';
import type { Cotizacion, Trabajo } from '@/workshop/records/types';
import { WithDetail } from '@/workshop/ui/with-detail';

import { shareApprovalLink } from './approval-link';
import { ClientCard } from './client-card';
import { DocumentCard } from './document-card';
import { DocumentFrame } from './document-frame';
import { OrderDetail } from './order-detail';
import { mailQuotePdf, shareQuotePdf } from './quote-pdf';
import { useDocument } from './use-document';

type Props = {
  /** The quote's data from the list, shown until the quote is fetched. */
  given: Cotizacion;
  onBack: () => void;
  /**
   * Without it, the quote has no edit action. It gets the row shown at that moment, which may be
   * newer than `given`.
   */
  onEdit?: (quote: Cotizacion) => void;
};

/** A quote in full. The order made from it opens on top of it. */
export function QuoteDetail(props: Props) {
  // Holds the whole row and not just an id, because `OrderDetail` needs something to show until it
  // has fetched the order itself.
  const [openOrder, setOpenOrder] = useState<Trabajo>();
  return (
    <WithDetail
      detail={openOrder && <OrderDetail given={openOrder} onBack={() => setOpenOrder(undefined)} />}
    >
      <Quote {...props} onOrder={setOpenOrder} />
    </WithDetail>
  );
}

function Quote({ given, onBack, onEdit, onOrder }: Props & { onOrder: (order: Trabajo) => void }) {
  const { read, row: quote } = useDocument(quoteQuery(given.id), given);
  const accepted = quote.estado === 'aceptada';
  // Only an accepted quote is looked up, so other quotes cost no request.
  const orders = useQuery({ ...ordersOf('cotizacion_id', quote.id), enabled: accepted });
  // `accepted` is checked again because a disabled query can still return cached rows. If there
  // are several orders, the first is used. While they load, or if there is none, the action to
  // open the order is left out.
  const order = accepted ? orders.data?.[0] : undefined;

  // The actions depend on the state: a quote that isn't accepted can be edited if `onEdit` was
  // given, and an accepted one leads to its order instead. A state without a label is shown as it
  // is.
  return (
    <DocumentFrame
      name={`Cotización #${quote.id}`}
      onBack={onBack}
      status={ETIQUETA_ESTADO[quote.estado] ?? quote.estado}
      title={quote.titulo}
      total={quote.total}
      read={read}
      actions={[
        !accepted && onEdit && { title: 'Editar cotización', run: () => onEdit(quote) },
        {
          title: accepted ? 'Compartir enlace y factura del anticipo' : 'Compartir para aprobar',
          primary: true,
          // Both labels lead to the same call, so acceptance changes only the wording here.
          run: () => shareApprovalLink(quote.id, quote.titulo),
        },
        { title: 'Compartir PDF', run: () => shareQuotePdf(quote) },
        { title: 'Enviar PDF por email', run: () => mailQuotePdf(quote) },
        order && { title: `Ver orden #${order.id}`, run: () => onOrder(order) },
      ]}
    >
      <ClientCard id={quote.cliente_id} />
      <DocumentCard label="TRABAJOS COTIZADOS">
        {quote.items?.map(({ descripcion, cantidad, precio }, i) => (
          <View key={i} style={styles.item}>
            <AppText kind="strong">{descripcion}</AppText>
            <View style={styles.figures}>
              <AppText kind="muted">{`${cantidad} × ${dinero(precio)}`}</AppText>
              <AppText>{dinero(lineTotal({ cantidad, precio }))}</AppText>
            </View>
          </View>
        ))}
        {!!quote.notas && <AppText kind="muted">{quote.notas}</AppText>}
        {!!quote.valida_hasta && (
          <AppText kind="muted">{`Válida hasta ${quote.valida_hasta.slice(0, 10)}`}</AppText>
        )}
      </DocumentCard>
    </DocumentFrame>
  );
}

const styles = {
  item: { gap: 2 },
  figures: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
} as const;
