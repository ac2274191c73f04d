import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { photosOf, type MensajeDirecto } from './api';
import { MOMENT } from './moment-format';

/** The fields of a message that its bubble displays. */
export type Shown = Pick<MensajeDirecto, 'message' | 'attachments'> & { created_at?: string };

type Props = {
  message: Shown;
  isOwn: boolean;
  /** The status of a message that isn't stored yet, shown in place of its time. */
  state?: string;
  onPhoto: (url: string) => void;
};

/** One message. Memoised, so that a new message doesn't re-render the thousands before it. */
export const Bubble = memo(function Bubble({ message, isOwn, state, onPhoto }: Props) {
  const { C, st } = useThemeStyles(styles);
  const date = parseServerDate(message.created_at);
  const photos = photosOf(message);

  return (
    <View style={[st.bubble, isOwn ? st.own : st.other, !!state && st.underWay]}>
      {photos.map(({ id, path }) => (
        <Pressable
          key={id}
          role="button"
          aria-label="Ver foto"
          onPress={() => onPhoto(path)}
          style={({ pressed }) => [st.photo, pressed && st.pressed]}
        >
          {/* A placeholder icon, visible until the photo has loaded, and if it fails to load. */}
          <Ionicons name="image-outline" size={32} color={C.muted} />
          <Image
            source={path}
            style={StyleSheet.absoluteFill}
            contentFit="cover"
            cachePolicy="memory-disk"
          />
        </Pressable>
      ))}
      {!!message.message && (
        <Text style={st.text} selectable>
          {message.message}
        </Text>
      )}
      {(state || date) && (
        <Text style={st.time}>{state ?? formatDateAs(date!, undefined, MOMENT)}</Text>
      )}
    </View>
  );
});

const styles = (C: Tema) =>
  ({
    bubble: {
      maxWidth: '85%',
      gap: 6,
      marginVertical: 3,
      paddingHorizontal: 12,
      paddingTop: 10,
      paddingBottom: 6,
      borderRadius: 16,
    },
    own: { alignSelf: 'flex-end', backgroundColor: C.accentSoft },
    other: { alignSelf: 'flex-start', backgroundColor: C.card },
    underWay: { opacity: 0.7 },
    photo: {
      width: 220,
      height: 220,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: 10,
      backgroundColor: C.border,
    },
    pressed: { opacity: 0.8 },
    text: { fontSize: 16, lineHeight: 22, color: C.text },
    time: { fontSize: 11, lineHeight: 15, textAlign: 'right', color: C.muted },
  }) as const;
