import type { ComponentProps } from 'react';

import { readNumber } from '@/core/format/read-number';
import { Campo } from '@/core/ui/text-field';

type Props = Omit<ComponentProps<typeof Campo>, 'error'> & { decimals?: number };

/** A text field for a number. If the number is invalid, the error shows an example. */
export function NumberField({ decimals, ...field }: Props) {
  const { valor } = field;
  const isOdd = !!valor.trim() && readNumber(valor, decimals) === null;
  return <Campo teclado="decimal-pad" {...field} error={isOdd ? 'Ej: 1500.50' : undefined} />;
}
