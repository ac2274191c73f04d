/*
 * Shows payments as rows of a shared `RecordList`, which is given the resource name, the text for
 * an empty list and a function that renders one row. `pagado_en` alone decides between "Pagado",
 * with its colours, and "Pendiente", which gets none. A payment without any detail is named by its
 * id, so the row's second line isn't blank.
 */
import { Fila } from '@/core/ui/row';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { RecordList } from '@/workshop/lists/record-list';
import { dinero } from '@/workshop/records/money';
import { PAID_COLORS } from '@/workshop/records/order-colors';
import { paymentDay, paymentDetail } from '@/workshop/records/payments';
import type { Cobro } from '@/workshop/records/types';

/** A read-only list of all the workshop's payments, received and pending. */
export function HistorialCobros() {
  return (
    <PantallaTaller titulo="Historial">
      <RecordList<Cobro>
        resource="cobros"
        empty="Todavía no hay cobros registrados."
        renderRow={(payment) => (
          <Fila
            titulo={dinero(payment.monto)}
            detalle={paymentDetail(payment) || `Cobro #${payment.id}`}
            finDetalle={paymentDay(payment)}
            etiqueta={payment.pagado_en ? 'Pagado' : 'Pendiente'}
            colorEtiqueta={payment.pagado_en ? PAID_COLORS : undefined}
          />
        )}
      />
    </PantallaTaller>
  );
}
