/*
 * Composes a message of text, photo or both and hands it to the `enviar` prop, keeping the draft
 * in its own state until that promise resolves. Two separate guards, one for sending and one for
 * choosing a photo, supply the `busy` flags that disable the buttons. During a send the text
 * ignores edits; success then empties the draft, while a failure leaves it and shows an alert.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  Text,
  TextInput,
  View,
  type TextStyle,
} from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { PickedFile } from '@/core/device/files';
import type { Tema } from '@/core/theme/temas';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { useOneAtATime } from '@/core/widgets/use-one-at-a-time';

import { elegirFoto } from './elegir-foto';

type Props = {
  /** Whether the server answers at the moment. */
  disponible: boolean;
  /**
   * Gets the trimmed text, which is '' for a photo alone. It must reject if the message wasn't
   * sent, since resolving clears the draft.
   */
  enviar: (texto: string, foto: PickedFile | null) => Promise<void>;
};

/** Writes a message. What was typed and picked stays until it is sent. */
export function Redactor({ disponible, enviar }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  // Selecting only the visibility spares a render for the keyboard's other changes.
  const teclado = useKeyboardState(({ isVisible }) => isVisible);
  const [texto, setTexto] = useState('');
  const [foto, setFoto] = useState<PickedFile | null>(null);
  const [fallo, setFallo] = useState(false);
  const envio = useOneAtATime();
  // Separate from `envio`, so that choosing a photo doesn't show the spinner of a send.
  const eleccion = useOneAtATime();

  // Blanks alone don't count: '  ' without a photo is false, but a photo without text is enough.
  const hayAlgo = !!texto.trim() || !!foto;
  const puedeEnviar = hayAlgo && disponible && !envio.busy;
  // Also off during a send, because a photo attached then would be cleared when the send succeeds.
  const puedeAdjuntar = disponible && !envio.busy && !eleccion.busy;

  // Sends the text and photo of the render in which the button was pressed.
  const mandar = () =>
    envio.run(async () => {
      // Removes the alert of an earlier attempt as soon as the retry starts.
      setFallo(false);
      try {
        await enviar(texto.trim(), foto);
        // Empties whatever the field holds by now. Text typed during the send would be lost, which
        // is why `onChangeText` ignores edits while `envio.busy`. This must come after the
        // `await`, or a failure would find the draft gone.
        setTexto('');
        setFoto(null);
      } catch {
        // Every rejection ends in the same alert. The draft isn't touched, so the next press sends
        // the same text and photo again.
        setFallo(true);
      }
    });
  const adjuntar = () =>
    eleccion.run(async () => {
      const elegida = await elegirFoto();
      // Leaving the picker without a choice keeps the photo picked before.
      if (elegida) setFoto(elegida);
    });

  // An open keyboard covers the bottom inset, so 12 is enough then. Closed, the larger value wins:
  // an inset of 34 gives 34, an inset of 0 gives 12.
  return (
    <View style={[st.composer, { paddingBottom: teclado ? 12 : Math.max(12, bottom) }]}>
      {fallo && (
        <Text style={st.failure} role="alert">
          No se pudo enviar. Tu mensaje sigue aquí para reintentar.
        </Text>
      )}
      {foto && (
        <View style={st.preview}>
          <Image source={foto.uri} alt="Foto elegida" style={StyleSheet.absoluteFill} />
          <Pressable
            role="button"
            aria-label="Quitar foto"
            disabled={envio.busy}
            hitSlop={12}
            onPress={() => setFoto(null)}
            style={st.remove}
          >
            <Ionicons name="close-circle" size={26} color={C.text} />
          </Pressable>
        </View>
      )}
      <View style={st.row}>
        <Pressable
          role="button"
          aria-label="Adjuntar foto"
          disabled={!puedeAdjuntar}
          onPress={() => void adjuntar()}
          style={({ pressed }) => [st.attach, (pressed || !puedeAdjuntar) && st.off]}
        >
          <Ionicons name="image-outline" size={26} color={C.text} />
        </Pressable>
        <TextInput
          style={[st.input, GROWS, envio.busy && st.sending]}
          value={texto}
          // Holding the text still, unlike closing the field, leaves the keyboard open.
          onChangeText={(nuevo) => !envio.busy && setTexto(nuevo)}
          placeholder="Mensaje…"
          placeholderTextColor={C.muted}
          aria-label="Escribir mensaje"
          multiline
          maxLength={5000}
        />
        <Pressable
          role="button"
          aria-label="Enviar mensaje"
          aria-busy={envio.busy}
          disabled={!puedeEnviar}
          onPress={() => void mandar()}
          style={({ pressed }) => [st.send, (pressed || !puedeEnviar) && st.off]}
        >
          {envio.busy ? (
            <ActivityIndicator size="small" color={C.onAccent} />
          ) : (
            <Ionicons name="paper-plane" size={20} color={C.onAccent} />
          )}
        </Pressable>
      </View>
    </View>
  );
}

/** A field of several lines grows with its text by itself on the phone; a browser has to be told. */
const GROWS = { fieldSizing: 'content' } as TextStyle;

/**
 * `row` aligns to the end, so the buttons stay at the bottom as the field grows. One line makes
 * the field 45 high: 21 of text, 22 of padding and 2 of border. At the limit of 120 there are 96
 * left for text, about four and a half lines, and the rest scrolls.
 */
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
    preview: {
      width: 72,
      height: 72,
      marginTop: 4,
      marginLeft: 8,
      borderRadius: 8,
      backgroundColor: C.border,
    },
    remove: {
      position: 'absolute',
      top: -10,
      right: -10,
      borderRadius: 99,
      backgroundColor: C.bg,
    },
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
    attach: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
    off: { opacity: 0.4 },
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
  }) as const;
