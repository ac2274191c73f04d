/*
 * Renders one message as a row that can be opened and archived. The message's direction decides
 * the name, the badge, the status label and the preview; `nameOf` and `previewOf` both rely on
 * `counterpartOf` for the other side's address. An unread message is highlighted, bold and marked
 * with a dot, whose place a spinner takes while the row is busy.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Text, View } from 'react-native';

import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { ArchivableRow } from './archivable-row';
import { mailStatus } from './mail-status';
import type { MensajeCorreo } from './types';
import { useMailWords } from './words';

type Props = {
  message: MensajeCorreo;
  disabled: boolean;
  /** Whether this message is being opened or archived. */
  busy: boolean;
  onOpen: (message: MensajeCorreo) => void;
  onArchive: (message: MensajeCorreo) => void;
};

/**
 * Other directions, such as "queued" or "failed", get the clock icon where the badge is rendered.
 */
const BADGES: Partial<Record<string, 'arrow-down' | 'arrow-up'>> = {
  inbound: 'arrow-down',
  sent: 'arrow-up',
};

/** A message in the inbox list, with its sender or recipient, subject and preview. */
export function InboxRow({ message, disabled, busy, onOpen, onArchive }: Props) {
  const { C, st } = useThemeStyles(styles);
  const { t, locale } = useMailWords();
  const { direction, subject, created_at } = message;
  const status = t(mailStatus(direction));
  // A sent message without `read_at` doesn't count as unread.
  const isUnread = direction === 'inbound' && !message.read_at;
  const name = nameOf(message);
  const date = parseServerDate(created_at);

  // The label reads, for example, "Recibido. Sin leer. ana paz. Sillas". Spreading the name into
  // characters keeps an emoji at its start whole, where `name[0]` would cut it in half. A blank
  // name leaves the circle empty, and a missing date leaves its place empty.
  return (
    <ArchivableRow
      of={message.id}
      label={`${status}. ${isUnread ? `${t('Sin leer.')} ` : ''}${name}. ${subject ?? ''}`}
      highlighted={isUnread}
      disabled={disabled}
      onPress={() => onOpen(message)}
      onArchive={() => onArchive(message)}
    >
      <View style={st.circle}>
        <Text style={st.letter}>{[...name.trim()][0]?.toUpperCase()}</Text>
        <View style={st.badge} role="img" aria-label={status}>
          <Ionicons name={BADGES[direction] ?? 'time-outline'} size={11} color={C.text} />
        </View>
      </View>
      <View style={st.texts}>
        <View style={st.line}>
          <Text style={[st.name, isUnread && st.bold]} numberOfLines={1}>
            {name}
          </Text>
          <Text style={st.date}>
            {date && formatDateAs(date, locale, { day: 'numeric', month: 'short' })}
          </Text>
        </View>
        <Text style={[st.subject, isUnread && st.bold]} numberOfLines={1}>
          {subject || t('(Sin asunto)')}
        </Text>
        <View style={st.line}>
          <Text style={st.preview} numberOfLines={1}>
            {previewOf(message, status)}
          </Text>
          {busy ? (
            <ActivityIndicator size={12} color={C.accent} />
          ) : (
            isUnread && <View style={st.dot} />
          )}
        </View>
      </View>
    </ArchivableRow>
  );
}

/**
 * Whatever isn't "inbound" counts as outgoing here, including an unknown direction.
 */
const counterpartOf = ({ direction, sender, recipient }: MensajeCorreo) =>
  (direction === 'inbound' ? sender : recipient) ?? '';

function nameOf(message: MensajeCorreo): string {
  if (message.direction === 'inbound' && message.sender_name) return message.sender_name;
  const [name, domain] = counterpartOf(message).split('@', 2);
  return domain === undefined ? name! : name!.replace(/[._]/g, ' ');
}

/**
 * The length of a preview, in characters. One line shows less, and laying out a long mail is slow.
 */
const LONGEST_PREVIEW = 120;

function previewOf(message: MensajeCorreo, status: string): string {
  const { direction, body } = message;
  const counterpart = counterpartOf(message);
  if (direction !== 'inbound' && direction !== 'sent') {
    return `${status} · ${counterpart}`;
  }
  // Line breaks and runs of spaces shrink to one space before the cut, so they don't use up the
  // preview's length. A body that is empty or blank falls back to the address.
  const text = (body ?? '').replace(/\s+/g, ' ').trim();
  return text.slice(0, LONGEST_PREVIEW) || counterpart;
}

const styles = (C: Tema) =>
  ({
    circle: {
      width: 44,
      height: 44,
      borderRadius: 22,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: C.accentSoft,
    },
    letter: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: C.accent },
    badge: {
      position: 'absolute',
      right: -4,
      bottom: -4,
      width: 20,
      height: 20,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    texts: { flex: 1, gap: 1 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    name: { flex: 1, fontSize: 16, lineHeight: 22, color: C.text },
    date: { fontSize: 13, lineHeight: 18, color: C.muted },
    subject: { fontSize: 15, lineHeight: 20, color: C.text },
    bold: { fontWeight: '700' },
    preview: { flex: 1, fontSize: 14, lineHeight: 19, color: C.muted },
    dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: C.accent },
  }) as const;
