import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { aiWinProbability } from '@/corvane/customers/deals/api';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { boxStyles } from '@/corvane/kit/ui/forms/box-style';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import type { Opportunity } from '@/corvane/records/deals/deal';

import { percentOf } from '../deal-body';

type Change = (some: Pick<Opportunity, 'probability'>) => void;

/** Lets the server estimate how likely a deal is. What it says about that stays while the screen is open. */
export function useWinEstimate(dealId: number, change: Change) {
  const { busy, run } = useOneAtATime();
  const [note, setNote] = useState<string | null>(null);
  const ask = () =>
    run(async () => {
      try {
        const { queued, probability, rationale } = await aiWinProbability(dealId);
        if (queued) {
          setNote('Orin is estimating… pull down to refresh in a moment.');
        } else {
          if (probability !== null) change({ probability });
          setNote(rationale || null);
        }
      } catch {
        showAlert('AI', 'Could not estimate the win probability.');
      }
    });
  return { busy, note, ask };
}

export type WinEstimate = ReturnType<typeof useWinEstimate>;

const LABEL = 'Win probability';

type Props = Pick<Opportunity, 'probability'> & { change: Change; estimate: WinEstimate };

/** How likely the deal is, by the person's own estimate or the server's. */
export function WinProbability({ probability, change, estimate }: Props) {
  const { busy, note, ask } = estimate;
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
            const digits = typed.replace(/\D/g, '');
            change({ probability: digits === '' ? null : Number(digits) });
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
  aiText: { fontFamily: fonts.semibold, fontSize: 12, color: colors.text },
  input: { flex: 1, minWidth: 0, minHeight: 46, outlineStyle: 'solid', outlineWidth: 0 },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.surface4 },
  bar: { height: '100%', borderRadius: 3, backgroundColor: colors.brand },
  note: { fontStyle: 'italic' },
});
