/*
 * Shows one large figure under its name, beside a menu of periods. The card keeps no state of its
 * own: a choice in the menu goes to the caller through `onPeriod`, and the caller passes back the
 * new period with the query result that belongs to it.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { ActivityIndicator, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { AppText } from '@/core/ui/app-text';
import { Card } from '@/core/ui/card';
import { RetryText } from '@/core/ui/retry-text';
import { dinero } from '@/workshop/records/money';
import { SelectorFlotante } from '@/workshop/ui/floating-selector';

import { PERIODS, type Period } from './movements';

type Props = {
  name: string;
  /**
   * The whole query result and not just the number, because the card also needs the error flag and
   * `refetch`.
   */
  total: UseQueryResult<number>;
  color: string;
  period: Period;
  onPeriod: (period: Period) => void;
};

/** The total of the incomes or expenses in a period, with a menu to change the period. */
export function TotalCard({ name, total, color, period, onPeriod }: Props) {
  const { st } = useThemeStyles(styles);
  // The error and the figure are tested separately, so a failed refetch shows the retry text above
  // the older total. Without data, the spinner appears only if there is no error. Comparing with
  // undefined lets a total of 0 be shown as a figure.
  return (
    <Card style={st.card}>
      <View style={st.top}>
        <AppText kind="strong" style={{ color }}>
          {name}
        </AppText>
        <SelectorFlotante
          etiqueta="Período"
          contorno
          valor={period}
          opciones={PERIODS}
          onChange={onPeriod}
        />
      </View>
      {total.isError && <RetryText text="No se pudo cargar. Reintentar" onRetry={total.refetch} />}
      {total.data !== undefined ? (
        <FittedText style={[st.figure, { color }]}>{dinero(total.data)}</FittedText>
      ) : (
        !total.isError && <ActivityIndicator color={color} style={st.figure} />
      )}
    </Card>
  );
}

/**
 * The spinner and the figure share the style `figure`, whose minimum height reserves the same room
 * for both and keeps the card from jumping when the total arrives.
 */
const styles = () =>
  ({
    card: { margin: 16, marginTop: 8 },
    top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
    figure: { minHeight: 44, fontSize: 34, lineHeight: 44, fontWeight: '700' },
  }) as const;
