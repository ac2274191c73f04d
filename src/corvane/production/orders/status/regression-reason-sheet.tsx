import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { text } from '@/corvane/kit/ui/styles';
import type { OrderStatus } from '@/corvane/records/orders/order';

import { changeStatus } from './change-status';
import {
  isRegressionReasonValid,
  REGRESSION_REASON_MAX,
  regressionReasonError,
} from './regression-reason';

/** A status that waits for a reason, with what the server said when it was the one to ask. */
export type Unexplained = { target: OrderStatus; serverError?: string };

type Props = Unexplained & {
  orderId: string;
  fromLabel: string;
  onClose: () => void;
  /** Once the order has the status. */
  onDone: () => void;
};

/** Asks why an order goes back a stage, and takes it there. */
export function RegressionReasonSheet(props: Props) {
  const { orderId, fromLabel, target, serverError, onClose, onDone } = props;
  const toLabel = target.name || target.slug;
  const form = useFormDraft({
    place: `why order ${orderId} goes back to ${target.id}`,
    title: 'Why is this going back?',
    start: { reason: '' },
    whyNot: (failure) => `Could not update status\n${errorMessage(failure, 'Please try again.')}`,
    onClose,
  });
  const { reason } = form.fields;
  const [touched, setTouched] = useState(false);
  const problem = touched || reason ? regressionReasonError(reason) : null;
  return (
    <FormSheet
      {...form.frame}
      error={form.frame.error ?? serverError}
      closesOnTapOutside
      withCancel
      saveLabel="Move back"
      saveName="Confirm status change"
      disabled={!isRegressionReasonValid(reason)}
      onSave={() =>
        void form.save((fields) => changeStatus(orderId, target, fields.reason), onDone)
      }
    >
      {!!toLabel && (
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
        {...form.text('reason')}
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
  // Belongs to the field, which keeps a distance from the next one.
  below: { flexDirection: 'row', gap: spacing.md, marginTop: -spacing.sm, minHeight: 36 },
  problem: { flex: 1, color: colors.danger },
});
