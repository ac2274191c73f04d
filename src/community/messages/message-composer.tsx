import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Composer, useWriting } from '@/community/composer';
import type { PickedFile } from '@/core/device/files';
import { useDraft } from '@/core/session/use-draft';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { IconButton } from '@/core/ui/icon-button';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import type { MensajeDirecto } from './api';
import { elegirFoto } from './choose-photo';
import { hasArrived, Unconfirmed } from './delivery';

type Props = {
  /** The person id of whom it is for. */
  to: number;
  /** The conversation, as far as it is known. */
  messages: MensajeDirecto[] | undefined;
  /** Whether the server answers at the moment. */
  available: boolean;
  send: (text: string, photo: PickedFile | null) => Promise<void>;
};

/** Writes a message: a text, a photo, or both. */
export function MessageComposer({ to, messages, available, send }: Props) {
  const { C, st } = useThemeStyles(styles);
  const {
    draft: photo,
    setDraft: setPhoto,
    clear: clearPhoto,
  } = useDraft<PickedFile | null>(`photo to ${to}`, null);
  const choice = useOneAtATime();
  const writing = useWriting(`message to ${to}`, async (text) => {
    await send(text, photo);
    clearPhoto();
  });
  const canAttach = available && !writing.sending && !choice.busy;

  const { text, failure, clear } = writing;
  const unconfirmed = failure instanceof Unconfirmed && failure.sent;
  // What has been written in its place since then stays.
  const arrived =
    !!unconfirmed && text.trim() === unconfirmed.text && hasArrived(unconfirmed, messages);
  useEffect(() => {
    if (!arrived) return;
    clear();
    clearPhoto();
  }, [arrived, clear, clearPhoto]);

  const attach = () =>
    choice.run(async () => {
      const chosen = await elegirFoto();
      if (chosen) setPhoto(chosen);
    });

  return (
    <Composer
      writing={writing}
      canSend={available && (!!writing.text.trim() || !!photo)}
      field={{ 'aria-label': 'Escribir mensaje', placeholder: 'Mensaje…', maxLength: 5000 }}
      button={{ 'aria-label': 'Enviar mensaje', icon: 'paper-plane' }}
      failed="No se pudo enviar. Tu mensaje sigue aquí para reintentar."
      above={
        photo && (
          <View style={st.preview}>
            <Image source={photo.uri} alt="Foto elegida" style={StyleSheet.absoluteFill} />
            <Pressable
              role="button"
              aria-label="Quitar foto"
              disabled={writing.sending}
              hitSlop={12}
              onPress={clearPhoto}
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
          disabled={!canAttach}
          style={st.attach}
          onPress={() => void attach()}
        />
      }
    />
  );
}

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
