import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useDraft } from '@/core/session/use-draft';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { text } from '@/corvane/kit/ui/styles';

import {
  isRegressionReasonValid,
  REGRESSION_REASON_MAX,
  regressionReasonError,
} from './regression-reason';

type Props = {
  /** The key of the draft that keeps the typed reason, should the session end before it is sent. */
  place: string;
  /** The names of the order's current status and of the earlier one that it returns to. */
  fromLabel?: string | null;
  toLabel?: string | null;
  busy?: boolean;
  /** The server's error message, if it refused the change without a valid reason. */
  serverError?: string;
  onCancel: () => void;
  /** Resolves to whether the order's status was changed. */
  onConfirm: (reason: string) => Promise<boolean>;
};

/** Asks for the reason why an order returns to an earlier status. */
export function RegressionReasonSheet(props: Props) {
  const { fromLabel, toLabel, busy = false, serverError, onCancel, onConfirm } = props;
  const { draft: reason, setDraft: setReason, clear } = useDraft(props.place, '');
  const [touched, setTouched] = useState(false);
  const problem = touched ? regressionReasonError(reason) : null;
  const confirm = async () => {
    if (await onConfirm(reason)) clear();
  };
  const cancel = () => {
    clear();
    onCancel();
  };
  return (
    <FormSheet
      title="Why is this going back?"
      closesOnTapOutside
      withCancel
      saveLabel="Move back"
      saveName="Confirm status change"
      saving={busy}
      disabled={!isRegressionReasonValid(reason)}
      error={serverError}
      onSave={confirm}
      onClose={busy ? null : cancel}
    >
      {!!fromLabel && !!toLabel && (
        <View style={styles.move}>
          <Text style={[text.detail, styles.status]} numberOfLines={1}>
            {fromLabel}
          </Text>
          <Icon name="chevron-back" size={14} color={colors.textMuted} />
          <Text style={[text.name, styles.status]} numberOfLines={1}>
            {toLabel}
          </Text>
        </View>
      )}
      <Text style={[text.muted, styles.why]}>
        Moving an order back a stage is recorded. Say what actually happened so the next person can
        see it — “client changed the layout” is a reason, “fix” is not.
      </Text>
      <TextField
        value={reason}
        onChangeText={(typed) => {
          setReason(typed);
          setTouched(true);
        }}
        onBlur={() => setTouched(true)}
        placeholder="What went wrong?"
        aria-label="Reason for moving this order back a stage"
        multiline
        numberOfLines={4}
        maxLength={REGRESSION_REASON_MAX}
        autoFocus
        style={[styles.field, problem !== null && styles.wrong]}
      />
      <View style={styles.below}>
        <Text style={[text.small, styles.problem]} role={problem ? 'alert' : undefined}>
          {problem}
        </Text>
        <Text style={text.small}>
          {reason.trim().length}/{REGRESSION_REASON_MAX}
        </Text>
      </View>
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  move: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginBottom: spacing.md },
  status: { flexShrink: 1, textTransform: 'capitalize' },
  why: { marginBottom: spacing.md },
  field: { minHeight: 104 },
  wrong: { borderColor: colors.danger },
  // The negative margin moves these texts closer to the text field that they belong to.
  below: { flexDirection: 'row', gap: spacing.md, marginTop: -spacing.sm, minHeight: 36 },
  problem: { flex: 1, color: colors.danger },
});
