/*
 * Asks how a call went, through a choice of outcomes and a free note, and hands both to `onSave`.
 * The input lives in the shared drafts under the party's name and not in this component, so it
 * survives when another call takes the sheet's place. Each edit writes the whole draft: choosing
 * an outcome carries the note along, and typing carries the outcome.
 */
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';

import { useCallNotes, type CallNote } from './call-notes';
import { CALL_OUTCOMES, FOLLOW_UP, type CallOutcome } from './outcomes';

type Props = {
  /**
   * Key of the draft, so another name brings up another party's outcome and note.
   */
  name: string;
  /** Discards the outcome and the note. */
  onSkip: () => void;
  /** Saves the outcome. Resolves to true once it was saved or discarded. */
  onSave: (outcome: CallOutcome, note: string) => Promise<boolean>;
};

/**
 * Used while there is no draft under the name. It isn't stored; the first edit creates the entry.
 */
const BLANK: CallNote = { note: '' };

/** A sheet that asks for a call's outcome. The draft is kept until it is saved or skipped. */
export function OutcomeSheet({ name, onSkip, onSave }: Props) {
  const { notes, write, drop, putBack } = useCallNotes();
  const { outcome, note } = notes[name] ?? BLANK;
  const { bottom } = useSafeAreaInsets();

  const save = async () => {
    // Save is disabled without an outcome. The check also narrows the type, since `onSave` takes a
    // definite outcome.
    if (!outcome) return;
    // Drop the draft before saving: a new call with the same person may begin its own meanwhile.
    drop(name);
    // `outcome` and `note` are constants of the render in which Save was pressed, so dropping the
    // draft doesn't change them. Only the saved text is trimmed; a result of false restores the
    // note as typed. If a new draft was begun meanwhile, `putBack` places the old note before the
    // new one and prefers the newer outcome if one is chosen.
    if (!(await onSave(outcome, note.trim()))) putBack(name, { outcome, note });
  };

  // With taps 'handled', pressing an outcome while the keyboard is open chooses it at once;
  // otherwise the first tap would only close the keyboard. The bottom padding is at least 34 and
  // grows with the safe area.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <View style={[styles.sheet, { paddingBottom: Math.max(34, bottom + spacing.sm) }]}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
          style={styles.scroll}
        >
          <View>
            <Text style={styles.title} role="heading">
              How did the call go?
            </Text>
            <Text style={styles.name} numberOfLines={1}>
              {name || 'Call'}
            </Text>
          </View>
          <View style={styles.chips}>
            {CALL_OUTCOMES.map((option) => (
              <Pressable
                key={option}
                role="radio"
                aria-checked={option === outcome}
                onPress={() => write(name, { outcome: option, note })}
                style={[styles.chip, option === outcome && styles.chosen]}
              >
                <Text style={[styles.chipText, option === outcome && styles.chosenText]}>
                  {option}
                </Text>
              </Pressable>
            ))}
          </View>
          <TextInput
            style={styles.note}
            value={note}
            onChangeText={(text) => write(name, { outcome, note: text })}
            multiline
            placeholder="Add a note (optional)…"
            placeholderTextColor={colors.textTertiary}
            aria-label="Note"
          />
        </ScrollView>
        <View style={styles.actions}>
          <Button title="Skip" kind="secondary" style={styles.skip} onPress={onSkip} />
          <Button
            title={outcome === FOLLOW_UP ? 'Create task' : 'Save'}
            disabled={!outcome}
            style={styles.save}
            onPress={() => void save()}
          />
        </View>
      </View>
    </KeyboardAvoidingView>
  );
}

/**
 * The sheet is as tall as its content, up to 90% of the screen. Beyond that the outcomes and the
 * note scroll, while the buttons stay visible below them. `flexGrow: 0` keeps the scroll area from
 * stretching when the content is short.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    maxHeight: '90%',
    gap: spacing.lg,
    padding: spacing.xl,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  scroll: { flexGrow: 0 },
  content: { gap: spacing.lg },
  title: { fontFamily: fonts.semibold, fontSize: 20, lineHeight: 30, color: colors.text },
  name: { fontFamily: fonts.regular, fontSize: 14, lineHeight: 21, color: colors.textSecondary },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.border,
  },
  chosen: { backgroundColor: '#FFFFFF', borderColor: '#FFFFFF' },
  chipText: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 21, color: colors.text },
  chosenText: { color: '#08080A' },
  note: {
    minHeight: 88,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
    fontFamily: fonts.regular,
    fontSize: 15,
    color: colors.text,
    textAlignVertical: 'top',
  },
  actions: { flexDirection: 'row', gap: spacing.md },
  skip: { flex: 1 },
  save: { flex: 2 },
});
