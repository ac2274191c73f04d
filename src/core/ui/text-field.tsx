/*
 * Joins a label, an input and an optional error message into one field. The value belongs to the
 * parent: typing calls `onChange`, and the text shown is `valor`. The id from `useId` ties the
 * label to the input for screen readers.
 */
import { useId, type Ref } from 'react';
import { View, type KeyboardTypeOptions, type TextInput, type TextInputProps } from 'react-native';

import { useTextos } from '@/core/preferences/texts';

import { AppText } from './app-text';
import { FieldLabel } from './field-label';
import { Input } from './input';

type Props = {
  /** A ref to the text input, to focus it. */
  ref?: Ref<TextInput>;
  etiqueta: string;
  valor: string;
  onChange: (texto: string) => void;
  placeholder?: string;
  teclado?: KeyboardTypeOptions;
  multilinea?: boolean;
  /** The error message, shown below the field. */
  error?: string;
} & Pick<TextInputProps, 'autoCapitalize' | 'autoCorrect' | 'autoFocus' | 'maxLength' | 'readOnly'>;

/** A text field with a label above it. */
export function Campo(props: Props) {
  // `input` gathers whatever isn't named here, including `ref` and `placeholder`. It is spread
  // after the default `autoCapitalize`, so a caller's own choice wins, but before the value and
  // keyboard props, which it can't replace.
  const { etiqueta, valor, onChange, teclado = 'default', multilinea, error, ...input } = props;
  const textos = useTextos();
  const id = useId();
  // Addresses are typed without automatic capitals: 'url' leads to 'none', while 'default' leads
  // to 'sentences'.
  const withoutCapitals = teclado === 'email-address' || teclado === 'url';

  return (
    <View style={styles.group}>
      <FieldLabel text={etiqueta} id={id} />
      <Input
        autoCapitalize={withoutCapitals ? 'none' : 'sentences'}
        {...input}
        aria-labelledby={id}
        value={valor}
        onChangeText={onChange}
        keyboardType={teclado}
        multiline={multilinea}
        wrong={!!error}
      />
      {!!error && <AppText kind="error">{textos(error)}</AppText>}
    </View>
  );
}

const styles = { group: { gap: 8 } } as const;
