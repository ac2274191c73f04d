/*
 * Shows a percentage input with a bar below it and a button that requests an AI estimate. The
 * number lives in the form passed in, so typing and a finished estimate both go through
 * `form.change`, and the input and the bar follow `form.fields`. The estimate runs as a job keyed
 * by the opportunity's id. What the job returns is a text for the user, which is read back from
 * the job list and shown below the bar.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { aiWinProbability } from '@/corvane/customers/opportunities/api';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { boxStyles } from '@/corvane/kit/ui/forms/box-style';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import type { Opportunity } from '@/corvane/records/opportunities/opportunity';

import { percentOf } from '../opportunity-body';
import type { OpportunityForm } from './opportunity-form';

const LABEL = 'Win probability';

type Props = { opportunity: Opportunity; title: string; form: OpportunityForm };

/** The field for an opportunity's win probability, with a button that has AI estimate it. */
export function WinProbability({ opportunity, title, form }: Props) {
  const { probability } = form.fields;
  const { busy, jobs, run } = useJobs(`estimate of opportunity ${opportunity.id}`, title);
  const last = jobs.at(-1);
  // Only the newest job counts, and only once it is done. The cast holds because `estimate`
  // returns either a text or null, and null shows no note.
  const note = last?.status === 'done' ? (last.result as string | null) : null;
  // Resolves to the note, not to the number. The number reaches the form as a side effect.
  const estimate = async () => {
    const answer = await aiWinProbability(opportunity.id, opportunity.probability);
    // A queued answer carries no estimate yet, so the form stays untouched and the note tells the
    // user to refresh.
    if (answer.queued) return 'Orin is estimating… pull down to refresh in a moment.';
    // The form is asked after the wait, since the user may have moved on while the request ran. A
    // null probability keeps the number that is already in the field.
    if (answer.probability !== null && form.isShown()) {
      form.change({ probability: answer.probability });
    }
    // An empty rationale becomes null, so that no blank note is drawn.
    return answer.rationale || null;
  };
  const ask = () =>
    run('estimate', estimate, 'AI', {
      whyNot: 'Could not estimate the win probability.',
      stays: true,
    });
  return (
    <View style={styles.field}>
      <View style={styles.row}>
        <Text style={[text.small, styles.label]}>{LABEL}</Text>
        <Pressable
          role="button"
          aria-busy={busy}
          disabled={busy}
          hitSlop={8}
          style={({ pressed }) => [styles.ai, pressed && uiStyles.pressed, busy && styles.busy]}
          onPress={ask}
        >
          {busy ? (
            <ActivityIndicator size="small" color={colors.text} />
          ) : (
            <>
              <Icon name="sparkles-outline" size={14} />
              <Text style={styles.aiText}>AI</Text>
            </>
          )}
        </Pressable>
      </View>
      <View style={[boxStyles.box, styles.row]}>
        <TextInput
          style={[boxStyles.text, styles.input]}
          value={String(probability ?? '')}
          placeholder="0"
          placeholderTextColor={colors.placeholder}
          keyboardType="number-pad"
          maxLength={3}
          aria-label={LABEL}
          onChangeText={(typed) => {
            // Pasted text can hold more than digits even with a number pad. Dropping the rest
            // turns "45%" into 45, and "7.5" into 75.
            const digits = typed.replace(/\D/g, '');
            // An erased field is stored as null, not 0, so the placeholder shows instead of a zero
            // that the user would have to delete. Three digits allow up to 999, but `percentOf`
            // keeps the bar within 0 to 100.
            form.change({ probability: digits === '' ? null : Number(digits) });
          }}
        />
        <Text style={boxStyles.text}>%</Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${percentOf(probability)}%` }]} />
      </View>
      {note && <Text style={[text.muted, styles.note]}>{note}</Text>}
    </View>
  );
}

/**
 * `row` lays out both the label line and the input box, so a change to it affects both. The track
 * clips the bar to its rounded ends.
 */
const styles = StyleSheet.create({
  field: { gap: 6, marginBottom: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: { flex: 1, fontFamily: fonts.medium },
  ai: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minWidth: 56,
    minHeight: 28,
    paddingHorizontal: spacing.md,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.border,
  },
  busy: { opacity: 0.5 },
  aiText: { fontFamily: fonts.semibold, fontSize: 12, lineHeight: 18, color: colors.text },
  input: { flex: 1, minWidth: 0, minHeight: 46, outlineStyle: 'solid', outlineWidth: 0 },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.surface4 },
  bar: { height: '100%', borderRadius: 3, backgroundColor: colors.brand },
  note: { fontStyle: 'italic' },
});
