import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { Layer } from '@/core/ui/layer';
import { SavingContext } from '@/core/ui/saving-context';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { newClientToken } from '@/corvane/kit/messaging/server-copy';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';

import type { ComposeDraft } from './compose-draft';
import { accountParams, type ChosenAccount } from './email-message';
import { selectTemplates, type EmailTemplate } from './email-template';
import { parseRecipients } from './email-text';
import { htmlToText } from './html-to-text';
import { sendMail } from './send-mail';
import { TemplateChoice } from './template-choice';

type Props = {
  /** It is open while there is one. */
  init: ComposeDraft | null;
  /** The mailbox it goes out from; the workstation's without one. */
  active?: ChosenAccount | null;
  workstationId: number | null;
  onClose: () => void;
};

const TITLES = { new: 'New Message', reply: 'Reply', forward: 'Forward' };

export const ComposeModal = ({ init, ...props }: Props) =>
  init && <Compose key={JSON.stringify(init)} init={init} {...props} />;

function Compose({ init, active, workstationId, onClose }: Props & { init: ComposeDraft }) {
  const [seeds] = useState(() => ({
    to: (init.to ?? []).join(', '),
    cc: '',
    bcc: '',
    subject: init.subject ?? '',
    body: htmlToText(init.body),
  }));
  const form = useFormDraft({
    place: `mail ${JSON.stringify([init.mode, init.messageId, init.to])}`,
    title: TITLES[init.mode],
    /** The same mail keeps its token: an answer that was lost doesn't send it twice. */
    start: { ...seeds, tried: { mail: '', token: '' } },
    whyNot: 'Error sending the message',
    alertTitle: 'Send failed',
    onClose,
  });
  const { saving: sending, change } = form;
  const { tried, ...mail } = form.fields;
  const [copies, setCopies] = useState(!!mail.cc || !!mail.bcc);
  const [choosing, setChoosing] = useState(false);
  const templates = useQuery('admin/email-templates', undefined, selectTemplates);

  const close = async () => {
    if (sending) return;
    const written = JSON.stringify(mail) !== JSON.stringify(seeds);
    const question = {
      title: 'Discard this message?',
      action: 'Discard',
      cancel: 'Keep writing',
      destructive: true,
    };
    if (!written || (await askToConfirm(question))) form.close();
  };

  const insert = ({ subject, body }: EmailTemplate) => {
    if (sending) return;
    const text = htmlToText(body);
    change({
      subject: mail.subject || (subject ?? ''),
      body: mail.body ? `${mail.body}\n${text}` : text,
    });
    setChoosing(false);
  };

  const send = async () => {
    const recipients = parseRecipients(mail.to);
    if (!recipients.length) {
      return showAlert('Recipients required', 'Please specify at least one recipient.');
    }
    const { mode, messageId } = init;
    const answers = mode !== 'new' && messageId !== undefined;
    const written = JSON.stringify(mail);
    const token = tried.mail === written ? tried.token : `email_${newClientToken()}`;
    change({ tried: { mail: written, token } });
    const address = answers ? `admin/gmail/${mode}` : 'admin/gmail/send';
    const body = {
      recipients,
      cc: parseRecipients(mail.cc),
      bcc: parseRecipients(mail.bcc),
      subject: mail.subject,
      body: mail.body,
      client_token: token,
      ...(answers && { message_id: messageId }),
    };
    await form.save(() => sendMail(address, body, accountParams(active, workstationId)));
  };

  const address = (field: 'to' | 'cc' | 'bcc') => ({
    ...form.text(field),
    kind: 'email' as const,
  });

  return (
    <Layer onClose={close}>
      <SafeAreaView style={styles.sheet}>
        <View style={styles.bar}>
          <IconButton icon="close" label="Close" onPress={close} />
          <Text style={styles.title} role="heading">
            {TITLES[init.mode]}
          </Text>
          <Pressable
            role="button"
            aria-busy={sending}
            disabled={sending}
            style={[styles.send, sending && styles.dimmed]}
            onPress={() => void send()}
          >
            {sending ? (
              <ActivityIndicator size="small" color={colors.onBrand} />
            ) : (
              <Icon name="send" size={15} color={colors.onBrand} />
            )}
            <Text style={styles.sendText}>Send</Text>
          </Pressable>
        </View>
        <KeyboardAwareScrollView
          bottomOffset={spacing.xl}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
          contentContainerStyle={styles.form}
        >
          <PaddedContext value>
            <SavingContext value={sending}>
              <TextField label="To" placeholder="Recipients (comma separated)" {...address('to')} />
              {copies ? (
                <>
                  <TextField label="Cc" {...address('cc')} />
                  <TextField label="Bcc" {...address('bcc')} />
                </>
              ) : (
                <Pressable
                  role="button"
                  hitSlop={10}
                  style={styles.copies}
                  onPress={() => setCopies(true)}
                >
                  <Text style={styles.link}>Cc / Bcc</Text>
                </Pressable>
              )}
              <TextField label="Subject" placeholder="Subject" {...form.text('subject')} />
              <Pressable
                role="button"
                aria-expanded={choosing}
                hitSlop={8}
                style={styles.toggle}
                onPress={() => setChoosing(!choosing)}
              >
                <Text style={styles.link}>Insert template</Text>
                <Icon
                  name={choosing ? 'chevron-up' : 'chevron-down'}
                  size={16}
                  color={colors.textSecondary}
                />
              </Pressable>
              {choosing && <TemplateChoice templates={templates} onSelect={insert} />}
              <TextField
                multiline
                aria-label="Message"
                placeholder="Compose email…"
                {...form.text('body')}
                style={styles.body}
              />
            </SavingContext>
          </PaddedContext>
        </KeyboardAwareScrollView>
      </SafeAreaView>
    </Layer>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.surface1 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: spacing.md },
  title: { flex: 1, fontFamily: fonts.semibold, fontSize: 17, lineHeight: 25, color: colors.text },
  send: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 38,
    paddingHorizontal: spacing.lg,
    borderRadius: 19,
    backgroundColor: colors.brand,
  },
  dimmed: { opacity: 0.6 },
  sendText: { fontFamily: fonts.semibold, fontSize: 14, lineHeight: 21, color: colors.onBrand },
  form: { padding: spacing.lg, paddingTop: 0 },
  copies: { alignSelf: 'flex-start', marginTop: -spacing.xs, marginBottom: spacing.lg },
  link: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 21, color: colors.textSecondary },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 40,
  },
  body: { minHeight: 240 },
});
