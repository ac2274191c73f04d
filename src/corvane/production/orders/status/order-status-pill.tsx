/*
 * Shows an order's status as a pill and changes it through a sheet of statuses. Opening the sheet
 * starts the queries for the statuses and the newest order. A choice is then sent at once or, for
 * a step back, kept in `back` until the user gives a reason. Each change runs as the job 'status',
 * which carries the change as its content, so the reason sheet can also be opened from the job.
 * Success closes both sheets.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { failureWords } from '@/corvane/kit/data/failure-words';
import { rowsIn } from '@/corvane/kit/data/list-of';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { statusStyle } from '@/corvane/kit/theme/status-colors';
import { fonts } from '@/corvane/kit/theme/tokens';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { uiStyles } from '@/corvane/kit/ui/styles';
import type { OrderStatus } from '@/corvane/records/orders/order';
import { buildOrderPipeline, orderStatusLabel } from '@/corvane/records/orders/order-format';

import { orderPath, selectOrder, UNEXPLAINED } from '../order-api';
import type { OrderTabProps } from '../order-tab';
import { changeStatus, type StatusChange } from './change-status';
import { isRegressionReasonRejection } from './regression-reason';
import { RegressionReasonSheet } from './regression-reason-sheet';
import {
  currentStatus,
  isBackwardTransition,
  positionOf,
  resolveStatusPosition,
} from './status-position';

const NOT_DONE = 'Could not update status';

/** The status of an order. A tap changes it; a move back needs a reason. */
export function OrderStatusPill({ order, orderId }: Pick<OrderTabProps, 'order' | 'orderId'>) {
  const router = useRouter();
  const [choosing, setChoosing] = useState(false);
  const all = useQuery(choosing ? 'admin/order-statuses' : null, undefined, rowsIn<OrderStatus>);
  // Refetch the order to decide whether a change is a step back: other users may have moved it.
  const newest = useQuery(choosing ? orderPath(orderId) : null, undefined, selectOrder);
  // Until the newest order is fetched, the order passed in has to do. Afterwards the pill's label
  // and the test for a step back both use the fetched status.
  const status = newest.data?.order.status ?? order.status;
  const statuses = buildOrderPipeline(all.data ?? []);

  const place = useJobs<StatusChange>(`order ${orderId}`, `Order #${orderId}`);
  // The job that changes the project manager uses the same key, `order ${orderId}`, so this one
  // has to be found by its name.
  const job = place.jobs.find(({ name }) => name === 'status');
  const busy = job?.status === 'running';
  const [back, setBack] = useState<StatusChange | null>(null);
  // The server can demand a reason for a change that the app didn't recognise as a step back.
  const isExplained = !!job?.content.why || isRegressionReasonRejection(job?.failure);
  // A change held in `back` goes first. Otherwise the job supplies it, if it already carries a
  // reason or was refused over one, so the reason sheet appears with the same target.
  const unexplained = back ?? (job && isExplained ? job.content : null);

  const label = orderStatusLabel(status);
  // React needs the same hooks in every render, so any new hook must go above this early return.
  if (!label) return null;
  // The status can be something other than an object, which has no colour to pass on. The ?. is
  // needed as well, because typeof null is 'object'.
  const { fg, bg, border } = statusStyle(label, typeof status === 'object' ? status?.color : null);

  const change = async (to: StatusChange) => {
    const isDone = await place.run('status', () => changeStatus(orderId, to), NOT_DONE, {
      content: to,
      whyNot: whyRefused,
      // A change without a reason that is refused over the reason gets no alert, because
      // isExplained then opens the reason sheet. Every other failure is alerted, including any
      // failure of a change that had a reason.
      inline: (failure) => {
        if (to.why || !isRegressionReasonRejection(failure)) {
          showAlert(NOT_DONE, whyRefused(failure));
        }
      },
      open: () => router.push(`/orders/${orderId}`),
    });
    // After a failure `back` and the open sheet stay as they are, so the user can try again.
    if (isDone) {
      setBack(null);
      setChoosing(false);
    }
    // The reason sheet waits for this result and clears its draft only if it is true, so a failed
    // change keeps the typed text.
    return isDone;
  };
  const choose = (id: string) => {
    // The sheet's options are made from this same list with String(id), so comparing as text finds
    // the status whether its id is a number or text. The ! relies on that.
    const target = statuses.find((one) => String(one.id) === id)!;
    const from = resolveStatusPosition(statuses, status);
    // A step back sends nothing yet: setBack only brings up the reason sheet, and its onConfirm
    // sends the change.
    if (isBackwardTransition(from, positionOf(target))) setBack({ target });
    else void change({ target });
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label="Change order status"
        hitSlop={10}
        style={({ pressed }) => [
          styles.pill,
          { backgroundColor: bg, borderColor: border },
          busy && styles.busy,
          pressed && uiStyles.pressed,
        ]}
        aria-busy={busy}
        onPress={() => setChoosing(true)}
      >
        <Text style={[styles.label, { color: fg }]} numberOfLines={1}>
          {label}
        </Text>
        <Icon name="chevron-down" size={12} color={fg} />
      </Pressable>
      <SelectSheet
        visible={choosing}
        title="Change Status"
        options={statuses.map(({ id, name, slug }) => ({
          id: String(id),
          label: name || slug || `Status #${id}`,
        }))}
        selectedId={currentStatus(statuses, status)?.id}
        loading={all.waiting || newest.waiting || busy}
        error={all.error}
        onRetry={all.refetch}
        onSelect={choose}
        onClose={() => setChoosing(false)}
      />
      {unexplained && (
        <RegressionReasonSheet
          place={`why order ${orderId} goes back to ${unexplained.target.id}`}
          fromLabel={label}
          toLabel={unexplained.target.name || unexplained.target.slug}
          busy={busy}
          serverError={isRegressionReasonRejection(job?.failure) ? job?.why : undefined}
          onCancel={() => {
            setBack(null);
            // Clearing `back` isn't enough. If the job carries a reason or was refused over one,
            // it would supply the change again and the sheet would stay open.
            if (job) place.forget(job);
          }}
          onConfirm={(why) => {
            // The change may have come from the job. Holding it here keeps the sheet and its
            // target in place while the job runs again.
            setBack(unexplained);
            return change({ ...unexplained, why });
          }}
        />
      )}
    </>
  );
}

const whyRefused = (failure: unknown) => failureWords(failure, UNEXPLAINED);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    // Leaves room for the title beside the status, even on the narrowest phones.
    maxWidth: 176,
    paddingLeft: 8,
    paddingRight: 4,
    paddingVertical: 5,
    borderRadius: 999,
    borderWidth: 1,
  },
  busy: { opacity: 0.5 },
  label: {
    flexShrink: 1,
    fontFamily: fonts.medium,
    fontSize: 11,
    lineHeight: 18,
    textTransform: 'capitalize',
  },
});
