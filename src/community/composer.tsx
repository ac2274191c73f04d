import Ionicons from '@expo/vector-icons/Ionicons';
import { useState, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, TextInput, View, type TextStyle } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** What somebody writes, until it is sent. When that fails, it waits for another try. */
export function useEscrito(enviar: (texto: string) => Promise<void>) {
  const [texto, setTexto] = useState('');
  const [fallo, setFallo] = useState(false);
  const { busy: enviando, run } = useOneAtATime();

  const mandar = () =>
    run(async () => {
      setFallo(false);
      try {
        await enviar(texto.trim());
        setTexto('');
      } catch {
        setFallo(true);
      }
    });
  // Holding the text still, unlike closing the field, leaves the keyboard open.
  const escribir = (nuevo: string) => !enviando && setTexto(nuevo);
  return { texto, escribir, mandar, enviando, fallo };
}

type Props = {
  escrito: ReturnType<typeof useEscrito>;
  puedeEnviar: boolean;
  campo: { 'aria-label': string; placeholder: string; maxLength?: number };
  boton: { 'aria-label': string; icono: 'paper-plane' | 'arrow-up' };
  /** Says that it could not be sent. */
  fallo: string;
  /** Stands above the field. */
  encima?: ReactNode;
  /** Stands before the field. */
  delante?: ReactNode;
};

/** A field to write to others, at the bottom of a screen. */
export function Redactor(props: Props) {
  const { escrito, puedeEnviar, campo, boton, fallo, encima, delante } = props;
  const { texto, escribir, mandar, enviando } = escrito;
  const { C, st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const teclado = useKeyboardState(({ isVisible }) => isVisible);
  const activo = puedeEnviar && !enviando;

  return (
    <View style={[st.composer, { paddingBottom: teclado ? 12 : Math.max(12, bottom) }]}>
      {escrito.fallo && (
        <Text style={st.failure} role="alert" accessibilityLiveRegion="polite">
          {fallo}
        </Text>
      )}
      {encima}
      <View style={st.row}>
        {delante}
        <TextInput
          {...campo}
          style={[st.input, GROWS, enviando && st.sending]}
          value={texto}
          onChangeText={escribir}
          placeholderTextColor={C.muted}
          multiline
        />
        <Pressable
          role="button"
          aria-label={boton['aria-label']}
          aria-busy={enviando}
          disabled={!activo}
          onPress={() => void mandar()}
          style={({ pressed }) => [st.send, (pressed || !activo) && st.off]}
        >
          {enviando ? (
            <ActivityIndicator size="small" color={C.onAccent} />
          ) : (
            <Ionicons name={boton.icono} size={20} color={C.onAccent} />
          )}
        </Pressable>
      </View>
    </View>
  );
}

/** A field of several lines grows with its text by itself on the phone; a browser has to be told. */
const GROWS = { fieldSizing: 'content' } as TextStyle;

const styles = (C: Tema) =>
  ({
    composer: {
      gap: 10,
      paddingHorizontal: 8,
      paddingTop: 8,
      borderTopWidth: 1,
      borderTopColor: C.border,
    },
    failure: {
      paddingHorizontal: 8,
      fontSize: 14,
      lineHeight: 19,
      color: C.dark ? '#FF8A82' : '#B3261E',
    },
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
    input: {
      flex: 1,
      minHeight: 44,
      maxHeight: 120,
      marginVertical: 2,
      paddingHorizontal: 14,
      paddingVertical: 11,
      borderRadius: 22,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
      fontSize: 16,
      lineHeight: 21,
      color: C.text,
    },
    sending: { opacity: 0.6 },
    send: {
      width: 48,
      height: 48,
      marginLeft: 4,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 24,
      backgroundColor: C.accent,
    },
    off: { opacity: 0.4 },
  }) as const;
