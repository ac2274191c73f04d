/*
 * Shows a full-screen form for an e-mail, or a prompt to connect a mailbox where that has to come
 * first. The sheet holds no state: the caller owns the fields, the body and the sending flag, and
 * each edit goes back through `onChange` or `onChangeBody`. `Line` and `Field` lay out the inputs,
 * and `Foot` holds the buttons for attaching and sending. While a mail is being sent, the inputs
 * are read-only and both of those buttons are disabled.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  TextInput,
  View,
  type TextInputProps,
} from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { showAlert } from '@/core/device/dialogs';
import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { Layer } from '@/core/ui/layer';
import { useAutoFocus } from '@/core/ui/use-auto-focus';
import { ConnectEmailPrompt } from '@/corvane/conversations/mail/connect-email-prompt';
import type { useEmailConnection } from '@/corvane/conversations/mail/use-email-connection';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { TEXT_KINDS } from '@/corvane/kit/ui/forms/text-kinds';
import { GlassCircleButton } from '@/corvane/kit/ui/glass-top-bar';
import { RemovableChip } from '@/corvane/kit/ui/removable-chip';
import { pickFiles } from '@/corvane/records/files/pick-files';

import type { EmailFields } from './use-email-sending';

type Props = {
  connection: ReturnType<typeof useEmailConnection>;
  /** The sender's address. */
  from: string;
  fields: EmailFields;
  /**
   * Receives only the fields that changed, so the caller has to merge them into the current ones.
   * Replacing the whole object would lose the others.
   */
  onChange: (change: Partial<EmailFields>) => void;
  /**
   * Kept apart from `fields`, with a callback of its own.
   */
  body: string;
  onChangeBody: (text: string) => void;
  sending: boolean;
  onSend: () => void;
  onClose: () => void;
  /** The switch back to SMS. Shown only if the user has to connect a mailbox first. */
  channels: ReactNode;
  /** The toast that confirms a sent mail. Shown in this sheet, which stays open. */
  toast: ReactNode;
};

/** The form for an e-mail to the contact of a thread. */
export function EmailSheet(props: Props) {
  const { connection, from, fields, onChange, body, onChangeBody, sending, onSend, onClose } =
    props;
  // Whether the Cc and Bcc lines are shown. It is part of `fields`, so the caller keeps it along
  // with the addresses.
  const { copies } = fields;

  // This component calls no hooks itself, which is what allows the early return. A hook added
  // later has to go above it.
  if (connection.mustConnect) {
    return (
      <Layer onClose={onClose}>
        <SafeAreaView style={styles.sheet}>
          <View style={styles.bar}>
            <GlassCircleButton icon="chevron-back" label="Back to conversation" onPress={onClose} />
            {props.channels}
          </View>
          <ConnectEmailPrompt onLeave={onClose} />
        </SafeAreaView>
      </Layer>
    );
  }

  // Adds the picked files after those already attached: [a] and a pick of [b, c] give [a, b, c].
  // An empty pick changes nothing, and a failed one leaves the fields as they were and shows an
  // alert.
  const attach = async () => {
    try {
      const files = await pickFiles({ multiple: true });
      if (files.length) onChange({ files: [...fields.files, ...files] });
    } catch {
      showAlert('Attachment failed', 'Could not attach the selected item.');
    }
  };
  // The props that the To, Cc and Bcc inputs share. `TEXT_KINDS.email` is spread last, so it would
  // override a prop of the same name set above it.
  const address = (field: 'to' | 'cc' | 'bcc') => ({
    value: fields[field],
    // The computed key makes the change contain just this field, such as `{ cc: 'text' }`.
    onChangeText: (text: string) => onChange({ [field]: text }),
    readOnly: sending,
    ...TEXT_KINDS.email,
  });

  // Hiding the Cc and Bcc lines changes only `copies`, so addresses already typed there aren't
  // cleared. Attachments are removed by position rather than by name, so of two files with the
  // same name only the chosen one goes: removing index 1 from [a, b, c] leaves [a, c]. Send
  // depends on the body, where spaces alone don't count, and not on the recipient or the subject.
  return (
    <Layer onClose={onClose}>
      <SafeAreaView style={styles.sheet}>
        <KeyboardAvoidingView behavior="padding" style={styles.form}>
          <View style={styles.bar}>
            <GlassCircleButton icon="chevron-back" label="Back to conversation" onPress={onClose} />
            <Text style={styles.title} role="heading">
              New Email
            </Text>
          </View>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.fields}
            style={styles.form}
          >
            <Line label="From">
              <Text style={[styles.input, styles.from]} numberOfLines={1}>
                {from || 'No email configured'}
              </Text>
            </Line>
            <Line label="To">
              <Field label="To" placeholder="client@example.com" {...address('to')} />
              <Pressable role="button" hitSlop={10} onPress={() => onChange({ copies: !copies })}>
                <Text style={styles.toggle}>{copies ? 'Hide' : 'Cc/Bcc'}</Text>
              </Pressable>
            </Line>
            {copies && (
              <>
                <Line label="Cc">
                  <Field label="Cc" placeholder="Cc recipients" {...address('cc')} />
                </Line>
                <Line label="Bcc">
                  <Field label="Bcc" placeholder="Bcc recipients" {...address('bcc')} />
                </Line>
              </>
            )}
            <Line>
              <Field
                label="Subject"
                placeholder="Subject"
                value={fields.subject}
                readOnly={sending}
                onChangeText={(subject) => onChange({ subject })}
              />
            </Line>
            {fields.files.length > 0 && (
              <View style={styles.files}>
                {fields.files.map(({ name }, i) => (
                  <RemovableChip
                    key={i}
                    icon="document-outline"
                    label={name}
                    onRemove={() => onChange({ files: fields.files.filter((_, n) => n !== i) })}
                  />
                ))}
              </View>
            )}
            <Field
              label="Message"
              autoFocus
              multiline
              placeholder="Write your email…"
              value={body}
              readOnly={sending}
              onChangeText={onChangeBody}
              style={[styles.input, styles.body]}
            />
          </ScrollView>
          <Foot
            toast={props.toast}
            sending={sending}
            // Disable Send until the mailboxes have loaded: the app can't tell yet which one to
            // send from.
            canSend={!sending && !connection.loading && !!body.trim()}
            onAttach={attach}
            onSend={onSend}
          />
        </KeyboardAvoidingView>
      </SafeAreaView>
    </Layer>
  );
}

/**
 * Takes the shared props from `Props`, so their types can't drift apart. `canSend` is worked out
 * by the sheet, as the foot knows neither the body nor the state of the connection.
 */
type FootProps = Pick<Props, 'toast' | 'sending' | 'onSend'> & {
  canSend: boolean;
  onAttach: () => void;
};

/**
 * `canSend` is already false while a mail is being sent, so a second tap can't send it again. The
 * spinner then replaces the arrow, and `aria-busy` tells screen readers the same.
 */
const Foot = ({ toast, sending, canSend, onAttach, onSend }: FootProps) => (
  <View style={styles.foot}>
    {toast}
    <Pressable
      role="button"
      aria-label="Attach a file"
      hitSlop={10}
      disabled={sending}
      onPress={onAttach}
    >
      <Icon name="attach" size={24} color={colors.textSecondary} />
    </Pressable>
    <Pressable
      role="button"
      aria-label="Send"
      aria-busy={sending}
      disabled={!canSend}
      style={[styles.send, !canSend && styles.dimmed]}
      onPress={onSend}
    >
      {sending ? (
        <ActivityIndicator size="small" color={colors.onBrand} />
      ) : (
        <Icon name="arrow-up" size={20} color={colors.onBrand} />
      )}
    </Pressable>
  </View>
);

/**
 * The label is optional: the subject line has none and relies on its placeholder.
 */
const Line = ({ label, children }: { label?: string; children: ReactNode }) => (
  <View style={styles.line}>
    {label && <Text style={styles.label}>{label}</Text>}
    {children}
  </View>
);

/**
 * `autoFocus` is taken out of the props and handled by the hook, so the TextInput itself never
 * receives it. The remaining props are spread last, so a `style` from the caller replaces
 * `styles.input` instead of adding to it. That is why the message field passes both styles in an
 * array.
 */
const Field = ({ label, autoFocus, ...input }: TextInputProps & { label: string }) => (
  <TextInput
    ref={useAutoFocus(autoFocus)}
    aria-label={label}
    placeholderTextColor={colors.placeholder}
    style={styles.input}
    {...input}
  />
);

/**
 * In `input`, the zero outline width removes the focus ring that browsers draw, and `minWidth: 0`
 * lets a long address shrink beside its label instead of pushing the toggle out. `fields` grows to
 * the height of the scroll view, so the message field can take up the space below the other lines,
 * with 200 as its minimum.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.surface1 },
  form: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  title: { fontFamily: fonts.semibold, fontSize: 17, lineHeight: 25, color: colors.text },
  fields: { flexGrow: 1 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 50,
    paddingHorizontal: spacing.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.borderSubtle,
  },
  label: {
    minWidth: 40,
    fontFamily: fonts.regular,
    fontSize: 14,
    lineHeight: 21,
    color: colors.textMuted,
  },
  input: {
    flex: 1,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: fonts.regular,
    fontSize: 15,
    color: colors.text,
  },
  from: { color: colors.textSecondary },
  toggle: { fontFamily: fonts.medium, fontSize: 13, lineHeight: 19, color: colors.textSecondary },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, padding: spacing.md },
  body: { minHeight: 200, padding: spacing.lg, lineHeight: 22, textAlignVertical: 'top' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  send: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.brand,
  },
  dimmed: { opacity: 0.6 },
});
