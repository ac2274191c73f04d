/*
 * Wraps the shared `Composer` with what a direct message adds: a photo button before the field and
 * a preview of the chosen photo above it. The draft isn't held here. Text and photo live in
 * `writing`, so picking or removing a photo is a call to `write`, and the preview follows from
 * `words.photo`.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { Composer } from '@/community/composer';
import type { useWriting } from '@/community/use-writing';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { IconButton } from '@/core/ui/icon-button';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { elegirFoto } from './choose-photo';

type Props = {
  /**
   * Created by the conversation screen, which also gives this object's `underWay` to the message
   * list. Both must come from the same instance, or a send would not show up as a pending bubble.
   */
  writing: ReturnType<typeof useWriting>;
  /** Whether the server is currently reachable. */
  available: boolean;
};

/** Writes a message: a text, a photo, or both. */
export function MessageComposer({ writing, available }: Props) {
  const { C, st } = useThemeStyles(styles);
  // Its `busy` flag disables the photo button while a choice is under way.
  const choice = useOneAtATime();
  const { words, write } = writing;

  const attach = () =>
    choice.run(async () => {
      // Without a result nothing is written, so leaving the picker keeps a photo chosen earlier.
      const photo = await elegirFoto();
      if (photo) write({ photo });
    });

  return (
    <Composer
      writing={writing}
      available={available}
      field={{ 'aria-label': 'Escribir mensaje', placeholder: 'Mensaje…', maxLength: 5000 }}
      button={{ 'aria-label': 'Enviar mensaje', icon: 'paper-plane' }}
      failed="No se pudo enviar. Tu mensaje sigue aquí para reintentar."
      above={
        words.photo && (
          <View style={st.preview}>
            <Image source={words.photo.uri} alt="Foto elegida" style={StyleSheet.absoluteFill} />
            <Pressable
              role="button"
              aria-label="Quitar foto"
              hitSlop={12}
              onPress={() => write({ photo: undefined })}
              style={st.remove}
            >
              <Ionicons name="close-circle" size={26} color={C.text} />
            </Pressable>
          </View>
        )
      }
      before={
        <IconButton
          icon="image-outline"
          label="Adjuntar foto"
          disabled={!available || choice.busy}
          style={st.attach}
          onPress={() => void attach()}
        />
      }
    />
  );
}

/**
 * `remove` hangs 10 points outside the corner of the preview. Its icon is 26 wide, and a `hitSlop`
 * of 12 on both sides makes that a touch target of 50.
 */
const styles = (C: Tema) =>
  ({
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
    attach: { width: 48, height: 48 },
  }) as const;
