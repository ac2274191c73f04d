import { use, useId, useState } from 'react';
import { TextInput, View, type KeyboardTypeOptions } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { FieldLabel } from './field-label';
import { SavingContext } from './saving-context';

type Props = {
  etiqueta: string;
  valor: string;
  onChange: (texto: string) => void;
  placeholder?: string;
  teclado?: KeyboardTypeOptions;
  multilinea?: boolean;
};

/** A text field under its label. While the form around it is being saved, it can't be changed. */
export function Campo(props: Props) {
  const { etiqueta, valor, onChange, placeholder, teclado = 'default', multilinea } = props;
  const { C, st } = useThemeStyles(styles);
  const guardando = use(SavingContext);
  const id = useId();
  const [focused, setFocused] = useState(false);
  const withoutCapitals = teclado === 'email-address' || teclado === 'url';

  return (
    <View style={st.group}>
      <FieldLabel text={etiqueta} id={id} />
      <TextInput
        style={[st.input, multilinea && st.tall, focused && st.focused, guardando && st.saving]}
        aria-labelledby={id}
        value={valor}
        onChangeText={onChange}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        placeholder={placeholder}
        placeholderTextColor={C.muted}
        keyboardType={teclado}
        autoCapitalize={withoutCapitals ? 'none' : 'sentences'}
        multiline={multilinea}
        editable={!guardando}
      />
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    group: { gap: 8 },
    input: {
      minHeight: 48,
      paddingHorizontal: 14,
      paddingVertical: 12,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      // The border shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
      backgroundColor: C.card,
      color: C.text,
      fontSize: 16,
    },
    tall: { minHeight: 96, textAlignVertical: 'top' },
    focused: { borderColor: C.accent },
    saving: { opacity: 0.6 },
  }) as const;
