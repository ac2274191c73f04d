import { useId, type Ref } from 'react';
import { View, type KeyboardTypeOptions, type TextInput, type TextInputProps } from 'react-native';

import { useTextos } from '@/core/preferences/texts';

import { AppText } from './app-text';
import { FieldLabel } from './field-label';
import { Input } from './input';

type Props = {
  /** The field itself, to give it the focus. */
  ref?: Ref<TextInput>;
  etiqueta: string;
  valor: string;
  onChange: (texto: string) => void;
  placeholder?: string;
  teclado?: KeyboardTypeOptions;
  multilinea?: boolean;
  /** What is wrong with it, said under the field. */
  error?: string;
} & Pick<TextInputProps, 'autoCapitalize' | 'autoCorrect' | 'autoFocus' | 'maxLength' | 'readOnly'>;

/** A text field under its label. */
export function Campo(props: Props) {
  const { etiqueta, valor, onChange, teclado = 'default', multilinea, error, ...input } = props;
  const textos = useTextos();
  const id = useId();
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
