/*
 * Edits one line of a quote without keeping a copy of it: the fields show the `line` prop, and
 * each edit goes up through `onChange` as a whole new line. Adding photos and removing the line
 * are left to the parent. Quantity and price stay as typed text, which `quantity` and `priceCents`
 * parse for the error marks, while the amount comes from `lineCents`.
 */
import { View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Card } from '@/core/ui/card';
import { FieldLabel } from '@/core/ui/field-label';
import { IconButton } from '@/core/ui/icon-button';
import { Input } from '@/core/ui/input';
import { SavingContext } from '@/core/ui/saving-context';

import { PhotoStrip } from './photo-strip';
import { lineCents, money, priceCents, quantity, type PartidaCotizacion } from './quote';

type Props = {
  /**
   * Must be treated as immutable, because edits are made on a copy.
   */
  line: PartidaCotizacion;
  /** The line's position in the quote, from 0. */
  index: number;
  /** Whether to show the prices, which exist once the photos were analysed. */
  review: boolean;
  /**
   * Passed down through `SavingContext`, from which the photo strip reads it.
   */
  disabled: boolean;
  /**
   * Gets the complete line, with its id and the untouched fields, not just the part that changed.
   */
  onChange: (line: PartidaCotizacion) => void;
  /**
   * Asks the parent to let the user choose photos. The new ones come back through `line`.
   */
  onPhotos: () => void;
  /**
   * Called at the first tap, so a question to confirm is up to the parent.
   */
  onRemove: () => void;
};

/** One piece of furniture: what is to be done, its photos and, after the analysis, its price. */
export function QuoteLineEditor(props: Props) {
  // A quantity or price is marked wrong if it has text that can't be parsed. An empty field isn't
  // marked, so a line that was just added doesn't start with errors.
  const { line, index, review, disabled, onChange, onPhotos, onRemove } = props;
  const { st } = useThemeStyles(styles);
  // Used in the title and in the accessibility labels, so that a screen reader can tell apart the
  // same fields of several lines. The line at index 0 is "Mueble 1".
  const number = index + 1;
  // Starts from the line of the current render. Two calls in the same render would both copy that
  // line, and the second would undo the first, so put changes that belong together into one
  // `part`. A photo is removed this way too, by comparing objects, so `onRemove` must pass the
  // very object from `line.photos`.
  const change = (part: Partial<PartidaCotizacion>) => onChange({ ...line, ...part });

  return (
    <SavingContext value={disabled}>
      <Card
        title={`Mueble ${number}`}
        action={
          <IconButton
            icon="trash-outline"
            label={`Eliminar partida ${number}`}
            style={st.remove}
            onPress={onRemove}
          />
        }
      >
        <View style={st.field}>
          <FieldLabel text="Descripción" />
          <Input
            aria-label={`Descripción ${number}`}
            value={line.description}
            onChangeText={(description) => change({ description })}
            placeholder="Ej. Retapizar asiento de silla en tela verde"
            maxLength={500}
            multiline
            style={st.text}
          />
        </View>
        <View style={st.field}>
          <FieldLabel text="Medidas" />
          <Input
            aria-label={`Medidas ${number}`}
            value={line.measurements}
            onChangeText={(measurements) => change({ measurements })}
            placeholder="Medida aproximada · ej. 120 cm de largo"
            maxLength={300}
            style={st.text}
          />
        </View>
        <PhotoStrip
          photos={line.photos}
          line={number}
          onAdd={onPhotos}
          onRemove={(photo) => change({ photos: line.photos.filter((one) => one !== photo) })}
        />
        <View style={st.prices}>
          <View style={[st.field, st.quantity]}>
            <FieldLabel text="Cant." />
            <Input
              aria-label={`Cantidad ${number}`}
              value={line.quantity}
              onChangeText={(text) => change({ quantity: text })}
              placeholder="1"
              keyboardType="decimal-pad"
              maxLength={12}
              style={st.text}
              wrong={!!line.quantity && quantity(line.quantity) === undefined}
            />
          </View>
          {review && (
            <>
              <View style={[st.field, st.price]}>
                <FieldLabel text="P. unitario" />
                <Input
                  aria-label={`Precio unitario ${number}`}
                  value={line.unitPrice}
                  onChangeText={(unitPrice) => change({ unitPrice })}
                  placeholder="0.00"
                  keyboardType="decimal-pad"
                  maxLength={12}
                  style={st.text}
                  wrong={!!line.unitPrice && priceCents(line.unitPrice) === undefined}
                />
              </View>
              <View style={[st.field, st.price]}>
                <FieldLabel text="Importe" />
                <View style={st.amount}>
                  <FittedText style={st.sum}>{money(lineCents(line))}</FittedText>
                </View>
              </View>
            </>
          )}
        </View>
        {line.yards !== undefined && (
          <AppText kind="detail">Tela orientativa: {line.yards} yd por unidad</AppText>
        )}
      </Card>
    </SavingContext>
  );
}

/**
 * Quantity has a fixed width of 76, and the price and the amount share the rest equally.
 * `minWidth: 0` lets those two shrink below the width of their content instead of overflowing the
 * row. The amount is a plain text, so its box gets a height of its own and centres the text.
 */
const styles = (C: Tema) =>
  ({
    // Aligns the icon with the right edge of the fields.
    remove: { marginRight: -10 },
    field: { gap: 6 },
    // The padding and the font are small, so that the placeholder fits on a narrow phone.
    text: { paddingHorizontal: 10, fontSize: 15 },
    prices: { flexDirection: 'row', gap: 12 },
    quantity: { width: 76 },
    price: { flex: 1, minWidth: 0 },
    amount: { height: 48, justifyContent: 'center' },
    sum: { fontSize: 17, fontWeight: '600', color: C.text },
  }) as const;
