/*
 * Shows a mail draft as a form, with its sender, recipients, subject, attachments and text. It
 * keeps no state: each edit goes out through `onChange` as just the changed field, and the new
 * draft comes back through `draft`. Choosing the sender, picking files, closing and sending are
 * left to the owner. Two flags lock the form to different degrees: `busy` disables the buttons,
 * while `sending` makes the text fields read-only.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, View } from 'react-native';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { IconButton } from '@/core/ui/icon-button';
import { Input } from '@/core/ui/input';

import type { PickedAttachment } from './attachments';
import { nameAndAddress } from './mailboxes';
import { LONGEST, type Writing } from './outgoing';
import { OverInbox } from './over-inbox';
import type { Buzon } from './types';
import { useMailWords } from './words';

type Props = {
  draft: Writing;
  /**
   * Receives only the fields that changed, such as `{ to }`. The owner must merge them into the
   * draft, or the other fields would be lost.
   */
  onChange: (fields: Partial<Writing>) => void;
  mailbox: Buzon;
  /**
   * Disables sending, closing, the choice of sender and changes to the attachments, but typing
   * goes on unless `sending` is set too.
   */
  busy: boolean;
  /** The draft is being sent, and can't be edited. */
  sending: boolean;
  onBack: () => void;
  /**
   * Called when the sender is pressed. This page only displays `mailbox` and has no list to choose
   * from.
   */
  onMailbox: () => void;
  /**
   * The owner picks the files and adds them to the draft; only their removal goes through
   * `onChange` here.
   */
  onAttach: (kind: 'pictures' | 'files') => void;
  /**
   * Separate from `onBack`: this button is disabled while `busy`, whereas `onBack` is handed to
   * `OverInbox` without a condition.
   */
  onClose: () => void;
  onSend: () => void;
};

/** The page for writing a mail. */
export function Compose(props: Props) {
  const { draft, onChange, mailbox, busy, sending } = props;
  const { C, st } = useThemeStyles(styles);
  const { t } = useMailWords();
  const { to, cc, subject, body, attachments } = draft;
  // Sending needs a recipient, a subject and a text. Spaces alone count as empty, so a subject of
  // "  " keeps the button disabled. CC and attachments are optional, and the form of the addresses
  // isn't checked here.
  const isComplete = [to, subject, body].every((text) => text.trim());

  // An attachment is removed by object identity, so taking b out of [a, b, c] gives a new array
  // [a, c] and leaves the draft's own array unchanged. The text field doesn't scroll by itself: it
  // starts at a height of 220 and grows with its text, so the page around it has to scroll.
  return (
    <OverInbox
      onBack={props.onBack}
      actions={
        <>
          <Button
            kind="secondary"
            title={t('Cerrar')}
            label={t('Cerrar redacción')}
            disabled={busy}
            onPress={props.onClose}
          />
          <Button
            icon="paper-plane"
            title={t(sending ? 'Enviando…' : 'Enviar correo')}
            busy={sending}
            disabled={busy || !isComplete}
            style={st.send}
            onPress={props.onSend}
          />
        </>
      }
    >
      <AppText kind="title">{t('Nuevo correo')}</AppText>
      <Pressable
        role="button"
        aria-label={t('Elegir remitente')}
        disabled={busy}
        style={({ pressed }) => [st.sender, pressed && st.dimmed]}
        onPress={props.onMailbox}
      >
        <AppText style={st.grows} numberOfLines={2}>
          {t('De:')} {nameAndAddress(mailbox.display_name, mailbox.address)}
        </AppText>
        <Ionicons name="chevron-down" size={18} color={C.muted} aria-hidden />
      </Pressable>
      <Input
        value={to}
        onChangeText={(to) => onChange({ to })}
        placeholder={t('Para')}
        aria-label={t('Destinatario')}
        keyboardType="email-address"
        autoCapitalize="none"
        readOnly={sending}
      />
      <Input
        value={cc}
        onChangeText={(cc) => onChange({ cc })}
        placeholder={t('CC · separa los correos con comas')}
        aria-label={t('CC, destinatarios en copia')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        readOnly={sending}
      />
      <Input
        value={subject}
        onChangeText={(subject) => onChange({ subject })}
        placeholder={t('Asunto')}
        aria-label={t('Asunto')}
        maxLength={LONGEST.subject}
        readOnly={sending}
      />
      <View style={st.attach}>
        <Button
          small
          kind="secondary"
          icon="image-outline"
          title={t('Imagen')}
          disabled={busy}
          onPress={() => props.onAttach('pictures')}
        />
        <Button
          small
          kind="secondary"
          icon="attach"
          title={t('Archivo')}
          disabled={busy}
          onPress={() => props.onAttach('files')}
        />
      </View>
      {attachments.map((file) => (
        <AttachedFile
          key={file.uri}
          file={file}
          disabled={busy}
          onRemove={() => onChange({ attachments: attachments.filter((one) => one !== file) })}
        />
      ))}
      <Input
        style={st.message}
        value={body}
        onChangeText={(body) => onChange({ body })}
        placeholder={t('Escribe tu mensaje')}
        aria-label={t('Mensaje')}
        maxLength={LONGEST.body}
        multiline
        scrollEnabled={false}
        readOnly={sending}
      />
    </OverInbox>
  );
}

type FileProps = { file: PickedAttachment; disabled: boolean; onRemove: () => void };

/**
 * Shows one attachment with a button to remove it. The MIME type decides the preview: `image/jpeg`
 * shows the picture itself from its local `uri`, while `application/pdf` gets a document icon.
 */
function AttachedFile({ file, disabled, onRemove }: FileProps) {
  const { C, st } = useThemeStyles(styles);
  const { t } = useMailWords();
  return (
    <View style={st.file}>
      {file.mimeType.startsWith('image/') ? (
        <Image source={file.uri} contentFit="cover" style={st.picture} />
      ) : (
        <View style={st.picture}>
          <Ionicons name="document-outline" size={22} color={C.muted} />
        </View>
      )}
      <AppText style={st.grows} numberOfLines={2}>
        {file.name}
      </AppText>
      <IconButton
        icon="close"
        label={`${t('Quitar')} ${file.name}`}
        disabled={disabled}
        onPress={onRemove}
      />
    </View>
  );
}

/**
 * `picture` serves both as the thumbnail and as the box around the document icon, so file names
 * line up whichever is shown. `grows` makes a name take the free width and keeps the icon or
 * button after it at the right edge.
 */
const styles = (C: Tema) =>
  ({
    sender: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 48,
      paddingHorizontal: 14,
      paddingVertical: 8,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
    },
    dimmed: { opacity: 0.6 },
    grows: { flex: 1 },
    attach: { flexDirection: 'row', gap: 8 },
    file: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    picture: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      backgroundColor: C.card,
    },
    message: { minHeight: 220, lineHeight: 23 },
    send: { flex: 1 },
  }) as const;
