/*
 * Renders the amounts it is given and reports changes of the tax switch, keeping no state of its
 * own. The switch says "apply" while the data says "exempt", so the value is negated in both
 * directions.
 */
import { Text } from 'react-native';

import { formatMoney, MONEY_HIDDEN } from '@/corvane/kit/format/money';
import { colors } from '@/corvane/kit/theme/tokens';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { SwitchRow } from '@/corvane/kit/ui/forms/switch-row';
import { text } from '@/corvane/kit/ui/styles';
import type { useSalesTaxPreview } from '@/corvane/money/items/use-sales-tax-preview';

type Props = {
  subtotal: number;
  total: number;
  tax: ReturnType<typeof useSalesTaxPreview>;
  taxExempt: boolean;
  onChange: (taxExempt: boolean) => void;
};

/** Shows subtotal, sales tax and total, and the switch that applies the tax. */
export function Totals({ subtotal, total, tax, taxExempt, onChange }: Props) {
  const { preview, loading } = tax;
  // An exempt estimate ignores a failed preview. Otherwise the error would hide its total, which
  // doesn't depend on the tax.
  const error = taxExempt ? null : tax.error;
  const { state, rate } = preview;
  // State and rate are named only when there is a rate to show: 'AZ' with 0.056 gives "Sales tax ·
  // AZ 5.60%".
  const named = !taxExempt && !error && rate > 0 && !!state;
  const taxText = taxExempt ? 'Tax exempt' : loading ? 'Calculating…' : formatMoney(preview.tax);
  return (
    <Card style={{ paddingBottom: 0 }}>
      <FieldRow label="Subtotal" value={formatMoney(subtotal)} />
      <FieldRow
        label={named ? `Sales tax · ${state} ${(rate * 100).toFixed(2)}%` : 'Sales tax'}
        value={taxText}
      >
        {error && !loading && (
          <Text style={[text.small, { flexShrink: 1, color: colors.danger }]}>{error}</Text>
        )}
      </FieldRow>
      <FieldRow label="Total" value={error ? MONEY_HIDDEN : formatMoney(total)} emphasize />
      <SwitchRow
        label="Apply sales taxes"
        value={!taxExempt}
        onChange={(applied) => onChange(!applied)}
      />
    </Card>
  );
}
