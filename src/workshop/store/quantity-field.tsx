import { useState } from 'react';
import { View } from 'react-native';

import { IconButton } from '@/core/ui/icon-button';
import { Input } from '@/core/ui/input';

import { MOST_UNITS } from './checkout';

type Props = { quantity: number; onChange: (quantity: number) => void };

/** The field for the quantity of a product, with buttons to increase and decrease it. */
export function QuantityField({ quantity, onChange }: Props) {
  /** The text in the field while the user types, which may be empty. Null while nobody types. */
  const [typed, setTyped] = useState<string | null>(null);

  const type = (text: string) => {
    const digits = text.replace(/\D/g, '');
    setTyped(digits);
    if (Number(digits) >= 1) onChange(Math.min(Number(digits), MOST_UNITS));
  };
  const step = (by: number) => {
    setTyped(null);
    onChange(Math.min(Math.max(quantity + by, 1), MOST_UNITS));
  };

  return (
    <View style={styles.stepper}>
      <IconButton icon="remove" label="Menos" disabled={quantity <= 1} onPress={() => step(-1)} />
      <Input
        aria-label="Cantidad"
        inputMode="numeric"
        maxLength={3}
        selectTextOnFocus
        value={typed ?? String(quantity)}
        onChangeText={type}
        onBlur={() => setTyped(null)}
        style={styles.field}
      />
      <IconButton icon="add" label="Más" onPress={() => step(1)} />
    </View>
  );
}

const styles = {
  stepper: { flexDirection: 'row', alignItems: 'center' },
  field: { width: 58, paddingHorizontal: 4, textAlign: 'center' },
} as const;
