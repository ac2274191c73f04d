/*
 * Shows the full-screen form for writing a new mail, a reply or a forward. `ComposeModal` decides
 * whether a form exists and when it starts afresh, and `Compose` draws it. The mail, its title,
 * and the sending and closing come from `useMailForm`, which also supplies the props of each text
 * field. The only state kept here is what is unfolded: the copy fields and the list of templates.
 * A chosen template goes back into the form through `insert`.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { Layer } from '@/core/ui/layer';
import { SavingContext } from '@/core/ui/saving-context';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';

import type { ComposeDraft } from './compose-draft';
import { selectTemplates } from './email-template';
import { TemplateChoice } from './template-choice';
import { useMailForm, type MailFormOptions } from './use-mail-form';

/**
 * `init` is replaced because the form's hook needs a draft, whereas the modal also accepts null.
 */
type Props = Omit<MailFormOptions, 'init'> & {
  /** The initial draft. Null closes the modal. */
  init: ComposeDraft | null;
};

/**
 * The key is the draft's content, so a different draft mounts a new form with fresh state, while
 * an equal draft in a new object keeps the form and what was typed. Passing null unmounts the
 * form, so opening the same draft again starts from its initial values.
 */
export const ComposeModal = ({ init, ...props }: Props) =>
  init && <Compose key={JSON.stringify(init)} init={init} {...props} />;

/**
 * `init` doesn't change in content during the life of this component, since another draft would
 * change the key.
 */
function Compose(props: MailFormOptions) {
  const form = useMailForm(props);
  // The close button and the layer's own `onClose` both call the form's `close`, so neither way
  // out bypasses what the form does on closing.
  const { title, mail, sending, close } = form;
  // Unfolded from the start if the mail already has copies, so that no recipient is hidden. The
  // value is only read on the first render, and nothing sets it back to false: once shown, the two
  // fields stay.
  const [copies, setCopies] = useState(!!mail.cc || !!mail.bcc);
  const [choosing, setChoosing] = useState(false);
  // Queried here and not inside `TemplateChoice`, which is mounted anew each time the list is
  // unfolded.
  const templates = useQuery('admin/email-templates', undefined, selectTemplates);

  // `as const` keeps the type of `kind` at the literal 'email' instead of widening it to string.
  const address = (field: 'to' | 'cc' | 'bcc') => ({
    ...form.text(field),
    kind: 'email' as const,
  });

  // The top bar lies outside both the scroll view and `SavingContext`. It therefore stays in place
  // while the form scrolls, and the send button has to take `sending` itself to be disabled. The
  // close button isn't given `sending`.
  return (
    <Layer onClose={close}>
      <SafeAreaView style={styles.sheet}>
        <View style={styles.bar}>
          <IconButton icon="close" label="Close" onPress={close} />
          <Text style={styles.title} role="heading">
            {title}
          </Text>
          <Pressable
            role="button"
            aria-busy={sending}
            disabled={sending}
            style={[styles.send, sending && styles.dimmed]}
            onPress={() => void form.send()}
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
              {choosing && (
                <TemplateChoice
                  templates={templates}
                  onSelect={(template) => {
                    // Folds the list after the insertion, so inserting another template takes a
                    // new press on the toggle.
                    form.insert(template);
                    setChoosing(false);
                  }}
                />
              )}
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

/**
 * The send button's radius of 19 is half its minimum height of 38, which gives it round ends.
 * Change the two together. The negative top margin of `copies` pulls the link closer to the "To"
 * field that it extends.
 */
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
