/*
 * Draws a notice as a pressable row with an icon for its type, its texts, its time and, while it
 * is unread, a dot. The row keeps no state: whether it counts as read comes from leida_en, and a
 * tap hands the whole notice to onOpen.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import { parseServerDate } from '@/core/dates/server-date';
import { DATE_AND_TIME, formatDateAs } from '@/core/format/formatters';
import type { Aviso } from '@/core/notifications/api';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = { notification: Aviso; onOpen: (notification: Aviso) => void };

/** One notification. Memoised, so that marking it as read re-renders only its own row. */
export const NotificationRow = memo(function NotificationRow({ notification, onOpen }: Props) {
  // The styles are built from the theme, while C is needed directly for the icon, which takes its
  // colour as a prop.
  const { C, st } = useThemeStyles(styles);
  const { tipo, titulo, texto, leida_en, created_at } = notification;
  // The time is left out below when this gives no date, so the row still shows its texts.
  const at = parseServerDate(created_at);

  // An empty leida_en means unread, which shows in three places: the accent colour of the icon,
  // the bold title and the dot. The dot carries a label because colour and weight tell a screen
  // reader nothing.
  return (
    <Pressable
      role="button"
      onPress={() => onOpen(notification)}
      style={({ pressed }) => [st.notification, pressed && st.pressed]}
    >
      <Ionicons
        name={tipo === 'mensaje' ? 'chatbubble-outline' : 'document-text-outline'}
        size={22}
        color={leida_en ? C.muted : C.accent}
        style={st.icon}
        aria-hidden
      />
      <View style={st.words}>
        <Text style={[st.subject, !leida_en && st.unread]}>{titulo}</Text>
        <Text style={st.text}>{texto}</Text>
        {at && <Text style={st.time}>{formatDateAs(at, undefined, DATE_AND_TIME)}</Text>}
      </View>
      {!leida_en && <View role="img" aria-label="Sin leer" style={st.dot} />}
    </Pressable>
  );
});

/**
 * The words take the width left by the icon and the dot, so long texts wrap instead of pushing the
 * dot out. The dot's centre is 6 + 5 = 11 from the top of the content, about the middle of the
 * title's 21-high first line.
 */
const styles = (C: Tema) =>
  ({
    notification: {
      flexDirection: 'row',
      gap: 12,
      paddingHorizontal: 16,
      paddingVertical: 14,
      borderBottomWidth: 1,
      borderBottomColor: C.border,
    },
    pressed: { backgroundColor: C.card },
    icon: { width: 24 },
    words: { flex: 1, gap: 2 },
    subject: { fontSize: 15, lineHeight: 21, color: C.text },
    unread: { fontWeight: '700' },
    text: { fontSize: 14, lineHeight: 20, color: C.muted },
    time: { marginTop: 4, fontSize: 12, lineHeight: 16, color: C.muted },
    dot: { width: 10, height: 10, marginTop: 6, borderRadius: 5, backgroundColor: C.accent },
  }) as const;
