/*
 * Shows a sheet of saved quick replies, hands the text of the tapped one to the caller and lets
 * the user write new ones. `TemplatePicker` mounts `Picker` only while visible, so its state
 * starts afresh at each opening. `Picker` owns the fetched list, the form draft and the ids of new
 * replies. `NewReply` edits that draft and reports the id of a created reply, which moves it to
 * the top once the list contains it.
 */
import { useState } from 'react';
import {
  FlatList,
  Pressable,
  StyleSheet,
  Text,
  TextInput,
  useWindowDimensions,
  View,
} from 'react-native';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { Layer } from '@/core/ui/layer';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { GlassSurface } from '@/corvane/kit/ui/glass-surface';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { uiStyles } from '@/corvane/kit/ui/styles';

import { createMessageTemplate, getMessageTemplates, type MessageTemplate } from './api';

type Props = { onSelect: (text: string) => void; onClose: () => void };

/** Picks a saved quick reply. The list is refetched each time the picker opens. */
export const TemplatePicker = ({ visible, ...picker }: Props & { visible: boolean }) =>
  visible && <Picker {...picker} />;

/**
 * Both the form's starting values and the source of its field types: `NewReplyProps` derives the
 * type of `form` from this object.
 */
const EMPTY = { title: '', message: '' };

/**
 * Kept apart from `TemplatePicker` so that these hooks run only while the picker is open.
 */
function Picker({ onSelect, onClose }: Props) {
  const { height } = useWindowDimensions();
  const stored = useFetched(['quick replies'], getMessageTemplates, 'Could not load templates.');
  /** The ids of the replies created since the picker opened, which are listed first. */
  const [added, setAdded] = useState<MessageTemplate['id'][]>([]);
  // Sorts a copy, because `sort` would otherwise reorder the fetched array itself. An id that
  // isn't in `added` has index -1. With `added` as [7, 9], reply 9 ranks 1, reply 7 ranks 0 and
  // the others -1, so the order is 9, 7, then the rest. The sort is stable, so the rest keep the
  // order in which they were fetched.
  const replies = [...(stored.data ?? [])].sort(
    (one, other) => added.indexOf(other.id) - added.indexOf(one.id),
  );
  const form = useFormDraft({
    place: 'quick reply',
    title: 'Quick replies',
    start: EMPTY,
    // `setCreating` is declared further down, so this callback must not run during the
    // `useFormDraft` call itself, only after the render has passed that line.
    onClose: () => setCreating(false),
  });
  // Open the form for a new quick reply at once if an earlier attempt left a draft in it.
  const [creating, setCreating] = useState(!!form.fields.message);
  // Every way out of the picker goes through here: the layer, the backdrop, the close button and
  // the choice of a reply. The form is left first, because `onClose` may unmount this component.
  const close = () => {
    form.leave();
    onClose();
  };

  // The backdrop's Pressable lies behind the sheet, so only taps beside the sheet close the
  // picker. On a window 800 high the sheet is between 528 and 592 high. The New/Cancel button only
  // shows or hides the form: the draft is held in `Picker`, not in `NewReply`, so hiding the form
  // doesn't unmount it. After a failed fetch the retry line appears and the empty text is left
  // out, so the user isn't told that there are no templates.
  return (
    <Layer onClose={close}>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        <Pressable style={StyleSheet.absoluteFill} aria-hidden onPress={close} />
        <GlassSurface
          style={[styles.sheet, { minHeight: height * 0.66, maxHeight: height * 0.74 }]}
        >
          <View style={styles.head}>
            <Pressable
              role="button"
              aria-label="Close"
              hitSlop={6}
              style={styles.close}
              onPress={close}
            >
              <Icon name="close" size={18} />
            </Pressable>
            <Text style={styles.title} role="heading">
              Quick replies
            </Text>
            <Pressable
              role="button"
              hitSlop={8}
              style={styles.toggle}
              onPress={() => setCreating(!creating)}
            >
              <Icon name={creating ? 'close' : 'add'} size={16} />
              <Text style={styles.toggleText}>{creating ? 'Cancel' : 'New'}</Text>
            </Pressable>
          </View>
          {creating && (
            <NewReply form={form} onMade={(id) => setAdded((others) => [...others, id])} />
          )}
          <FlatList
            data={replies}
            keyExtractor={({ id }) => String(id)}
            style={styles.list}
            keyboardShouldPersistTaps="handled"
            ListHeaderComponent={
              stored.error !== null ? (
                <RetryLine message={stored.error} onRetry={() => stored.refetch()} />
              ) : null
            }
            ListEmptyComponent={
              stored.error === null ? (
                <Text style={[uiStyles.centredText, styles.empty]}>
                  {stored.waiting ? 'Loading…' : 'No saved templates yet.'}
                </Text>
              ) : null
            }
            renderItem={({ item }) => (
              <Reply
                reply={item}
                onPress={() => {
                  // The caller gets the whole body, although the row shows two lines of it at
                  // most. The title isn't passed on.
                  onSelect(item.body);
                  close();
                }}
              />
            )}
          />
        </GlassSurface>
      </KeyboardAvoidingView>
    </Layer>
  );
}

type NewReplyProps = {
  form: ReturnType<typeof useFormDraft<typeof EMPTY>>;
  onMade: (id: MessageTemplate['id']) => void;
};

/**
 * Holds no state of its own. The fields, the saving flag and the error all come from the draft in
 * `Picker`, so this component can be unmounted and shown again freely.
 */
function NewReply({ form, onMade }: NewReplyProps) {
  const { fields, saving } = form;
  // Trimmed here for both uses: a message of spaces keeps the button disabled, and the saved text
  // has no blanks around it.
  const body = fields.message.trim();
  const save = () =>
    form.save(async () => {
      // The title is optional, so an empty or blank one is replaced by a default before it is
      // sent.
      const title = fields.title.trim() || 'Quick reply';
      // Runs only once the server has returned the new reply. If the request throws, no id is
      // added and the error passes to `form.save`.
      onMade((await createMessageTemplate({ title, body })).id);
    });
  return (
    <View style={styles.create}>
      <TextInput
        {...form.text('title')}
        readOnly={saving}
        placeholder="Title (optional)"
        placeholderTextColor={colors.placeholder}
        style={styles.input}
      />
      <TextInput
        {...form.text('message')}
        readOnly={saving}
        multiline
        placeholder="Message…"
        placeholderTextColor={colors.placeholder}
        style={[styles.input, styles.message]}
      />
      {form.frame.error ? (
        <Text style={styles.error} role="alert">
          {form.frame.error}
        </Text>
      ) : null}
      <Button title="Save quick reply" disabled={!body} busy={saving} onPress={save} />
    </View>
  );
}

/**
 * The icon depends on `workstation_id`: a null or undefined one gives the single person, any other
 * value the group.
 */
const Reply = ({ reply, onPress }: { reply: MessageTemplate; onPress: () => void }) => (
  <Pressable
    role="button"
    style={({ pressed }) => [styles.row, pressed && uiStyles.pressed]}
    onPress={onPress}
  >
    <View style={styles.texts}>
      {!!reply.title && <Text style={styles.replyTitle}>{reply.title}</Text>}
      <Text style={styles.reply} numberOfLines={2}>
        {reply.body}
      </Text>
    </View>
    <Icon
      name={reply.workstation_id == null ? 'person-outline' : 'people-outline'}
      size={16}
      color={colors.textMuted}
    />
  </Pressable>
);

/**
 * The `list` style neither grows nor insists on its full height. Few rows leave it short, and many
 * make it shrink to the space left in the sheet and scroll there, below the head and the form.
 */
const styles = StyleSheet.create({
  error: { fontFamily: fonts.regular, fontSize: 13, lineHeight: 20, color: colors.danger },
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    paddingTop: 140,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  sheet: {
    marginHorizontal: spacing.md,
    borderRadius: 28,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    backgroundColor: 'rgba(18,18,20,0.9)',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  close: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: colors.surface4,
  },
  title: { flex: 1, fontFamily: fonts.semibold, fontSize: 17, lineHeight: 25, color: colors.text },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: 34 },
  toggleText: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 21, color: colors.text },
  create: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  input: {
    minHeight: 44,
    paddingHorizontal: spacing.md,
    borderRadius: radius.md,
    backgroundColor: 'rgba(255,255,255,0.08)',
    fontFamily: fonts.regular,
    fontSize: 15,
    color: colors.text,
  },
  message: { minHeight: 70, paddingVertical: spacing.md, textAlignVertical: 'top' },
  list: { flexGrow: 0, flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.borderSubtle,
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  replyTitle: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 21, color: colors.text },
  reply: { fontFamily: fonts.regular, fontSize: 13.5, lineHeight: 19, color: colors.textSecondary },
  empty: { paddingVertical: spacing.xxl },
});
