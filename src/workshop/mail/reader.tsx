/*
 * Shows one mail as a page over the inbox: subject, sender, status and date, recipients, text and
 * attachments, with the three ways to answer in the bar at the bottom. The page changes nothing
 * itself. It hands the chosen answer mode and the way back to its caller, and leaves downloads to
 * `useAttachments`. The message has to come from a single read, because the messages of a list
 * carry no attachments.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, View } from 'react-native';

import { recordsOf } from '@/core/api/answers';
import { parseServerDate } from '@/core/dates/server-date';
import { formatDateAs } from '@/core/format/formatters';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';

import { sizeText } from './attachments';
import { mailStatus } from './mail-status';
import { nameAndAddress } from './mailboxes';
import type { AnswerMode } from './message-draft';
import { MessageText } from './message-text';
import { OverInbox } from './over-inbox';
import type { AdjuntoCorreo, MensajeCorreo } from './types';
import { useAttachments } from './use-attachments';
import { useMailWords } from './words';

type Props = {
  message: MensajeCorreo;
  /**
   * Disables the answer buttons only; attachments can still be opened and the user can still go
   * back.
   */
  busy: boolean;
  /** Whether the mailbox can send. */
  canAnswer: boolean;
  onBack: () => void;
  onAnswer: (mode: AnswerMode) => void;
};

/**
 * The time zone is part of the text, so that the hour can't be mistaken for that of another zone.
 */
const WRITTEN_AT: Intl.DateTimeFormatOptions = {
  day: 'numeric',
  month: 'short',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
  timeZoneName: 'short',
};

/** The page that shows one mail in full. */
export function Reader(props: Props) {
  const { message, busy, canAnswer, onBack, onAnswer } = props;
  const { C, st } = useThemeStyles(styles);
  const { t, locale } = useMailWords();
  const { subject, sender, sender_name, recipient, direction, created_at, body } = message;
  // Without a usable date, the page says so in words instead of formatting it.
  const date = parseServerDate(created_at);
  // One `fetching` flag serves all attachments: while one is being fetched, every row is dimmed
  // and disabled.
  const { fetching, open } = useAttachments(message.id);
  const copies = copiesOf(message);

  // Builds one answer button. All three stay visible when the mailbox can't send, but are
  // disabled. For `replyAll`, `breakable` must come after `st.answer` in the style list, since the
  // later `flexShrink` wins.
  const answer = (title: string, mode: AnswerMode, kind: 'primary' | 'secondary') => (
    <Button
      small
      kind={kind}
      title={title}
      disabled={busy || !canAnswer}
      style={[st.answer, mode === 'replyAll' && st.breakable]}
      onPress={() => onAnswer(mode)}
    />
  );

  // `||` rather than `??` for the subject: an empty one also gets the "no subject" label. A
  // missing body is shown as an empty text, and a missing attachment size counts as 0.
  return (
    <OverInbox
      onBack={onBack}
      actions={
        <>
          {answer(t('Responder'), 'reply', 'primary')}
          {answer(t('Responder a todos'), 'replyAll', 'secondary')}
          {answer(t('Reenviar'), 'forward', 'secondary')}
        </>
      }
    >
      <AppText kind="title">{subject || t('(Sin asunto)')}</AppText>
      <View style={st.about}>
        <AppText kind="strong" selectable>
          {t('De:')} {nameAndAddress(sender_name, sender)}
        </AppText>
        <AppText kind="detail">
          {t(mailStatus(direction))} ·{' '}
          {date ? formatDateAs(date, locale, WRITTEN_AT) : t('Fecha no disponible')}
        </AppText>
        <AppText kind="detail" selectable>
          {t('Para:')} {recipient}
        </AppText>
        {!!copies && (
          <AppText kind="detail" selectable>
            CC: {copies}
          </AppText>
        )}
      </View>
      <MessageText text={body ?? ''} />
      {recordsOf<AdjuntoCorreo>(message.attachments).map((attachment) => (
        <Pressable
          key={attachment.index}
          role="button"
          disabled={fetching}
          style={({ pressed }) => [st.attachment, (pressed || fetching) && st.dimmed]}
          onPress={() => void open(attachment)}
        >
          <Ionicons name="attach" size={22} color={C.muted} aria-hidden />
          <AppText style={st.file}>
            {attachment.name} · {sizeText(attachment.size || 0)}
          </AppText>
          <Ionicons name="download-outline" size={20} color={C.accent} aria-hidden />
        </Pressable>
      ))}
    </OverInbox>
  );
}

/** The CC addresses as a text. The server sends them as a list or as JSON text. */
const copiesOf = ({ cc }: MensajeCorreo): string =>
  Array.isArray(cc) ? cc.join(', ') : (cc ?? '').replace(/[[\]"]/g, '').replace(/,\s*/g, ', ');

/**
 * `flexGrow` lets the answer buttons share the spare width of the row, while `file` takes what the
 * two icons leave, so the download icon stays at the right edge.
 */
const styles = (C: Tema) =>
  ({
    about: { gap: 4, paddingBottom: 14, borderBottomWidth: 1, borderBottomColor: C.border },
    attachment: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight: 52,
      paddingHorizontal: 14,
      paddingVertical: 8,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    dimmed: { opacity: 0.6 },
    file: { flex: 1 },
    answer: { flexGrow: 1, flexShrink: 0, paddingHorizontal: 6 },
    // If the three buttons don't fit in one row, the one with the longest label shrinks.
    breakable: { flexShrink: 1 },
  }) as const;
