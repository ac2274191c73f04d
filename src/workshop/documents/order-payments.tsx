/*
 * Shows an order's payments under three sums. The parent runs the query and passes its whole
 * result, from which `data` and `isError` are judged separately: after a failed refetch, the rows
 * loaded earlier stay visible below the retry text. The spinner appears only when there is neither
 * data nor an error.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { ActivityIndicator, View } from 'react-native';

import { lookAgain } from '@/core/api/news';
import { useAppTheme } from '@/core/theme/theme-provider';
import { AppText } from '@/core/ui/app-text';
import { RetryText } from '@/core/ui/retry-text';
import { dinero } from '@/workshop/records/money';
import type { Cobro, Trabajo } from '@/workshop/records/types';

import { balanceOf } from './balance';
import { DocumentCard } from './document-card';

type Props = { price: Trabajo['precio']; payments: UseQueryResult<Cobro[]> };

/** What was paid for an order, and what is still owed. */
export function OrderPayments({ price, payments: { data, isError } }: Props) {
  const C = useAppTheme();
  return (
    <DocumentCard label="COBROS">
      {isError && (
        <RetryText
          inLine
          text="No se pudieron cargar los cobros. Desliza para reintentar."
          onRetry={lookAgain}
        />
      )}
      {data ? (
        <Payments price={price} payments={data} />
      ) : (
        !isError && <ActivityIndicator color={C.accent} />
      )}
    </DocumentCard>
  );
}

/**
 * Rendered only once data has arrived, so an empty array means that there are no payments, not
 * that they are still loading. `balanceOf` works out the sums, and the rows keep the order of the
 * array. A payment with id 12 and no `notas` is titled `Cobro #12`, and one without `pagado_en` is
 * labelled as pending.
 */
function Payments({ price, payments }: { price: Trabajo['precio']; payments: Cobro[] }) {
  const { paid, owed, pending } = balanceOf(price, payments);
  return (
    <>
      <View style={styles.lines}>
        <AppText>{`Pagado: ${dinero(paid)}`}</AppText>
        <AppText kind="strong">{`Saldo del trabajo: ${dinero(owed)}`}</AppText>
        <AppText>{`Cobros pendientes registrados: ${dinero(pending)}`}</AppText>
      </View>
      {payments.length === 0 && <AppText kind="muted">Todavía no hay cobros registrados.</AppText>}
      {payments.map(({ id, notas, monto, pagado_en }) => (
        <View key={id} style={styles.lines}>
          <AppText kind="strong">{notas || `Cobro #${id}`}</AppText>
          <AppText kind="muted">
            {`${dinero(monto)} · ${pagado_en ? `Pagado ${pagado_en.slice(0, 10)}` : 'Pendiente de pago'}`}
          </AppText>
        </View>
      ))}
    </>
  );
}

const styles = { lines: { gap: 2 } } as const;
