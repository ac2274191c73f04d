/*
 * Draws the button bar below an estimate and a sheet of further actions, and starts the work
 * behind them. `offeredActions` decides which buttons exist, while the jobs hook tells which one
 * is running and whether the bar is disabled. Approving, ordering and cancelling go through
 * `step`, which shows a toast on success, whereas deleting leaves the screen. Opening the PDF is
 * tracked apart from these jobs. Sending is only requested through `onSend`, because the parent
 * collects the recipients and performs it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import type { Question } from '@/corvane/kit/data/use-jobs';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { ActionBar } from '@/corvane/kit/ui/action-bar';
import { ActionRow } from '@/corvane/kit/ui/action-row';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import type { useToast } from '@/corvane/kit/ui/toast';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { estimateNumber } from './estimate-texts';
import { deleteEstimate, getEstimatePdfUrl, takeStep, type Step } from './estimates-api';
import { offeredActions } from './offered-actions';
import { useEstimateJobs } from './use-estimate-jobs';

/**
 * The toast state belongs to the parent, so a message about a sent estimate, which the parent
 * performs, appears in the same bar as the messages from here.
 */
type Props = ReturnType<typeof useToast> & {
  estimate: Estimate;
  clientEmail: string | null;
  onSend: () => void;
};

/**
 * The button that dismisses a question says "Keep", because "Cancel" beside "Cancel estimate"
 * could be taken for either choice.
 */
const QUESTIONS = {
  orderAgain: {
    title: 'Create another order',
    message: 'An order was made of this estimate already.',
    action: 'Create order',
    cancel: 'Keep',
  },
  cancel: {
    title: 'Cancel estimate',
    message: 'Cancel this estimate? This cannot be undone.',
    action: 'Cancel estimate',
    cancel: 'Keep',
    destructive: true,
  },
  delete: {
    title: 'Delete estimate',
    message: 'Delete this estimate permanently? This action cannot be undone.',
    action: 'Delete',
    cancel: 'Keep',
    destructive: true,
  },
};

/** The buttons below an estimate and its "More actions" menu. Only one action runs at a time. */
export function EstimateActions({ estimate, clientEmail, toast, showToast, onSend }: Props) {
  const { id } = estimate;
  const router = useRouter();
  const leave = useGoBackFromHere('/estimates');
  const [isOpen, setIsOpen] = useState(false);
  // Nothing here performs 'send', yet the bar compares `running` with it. `EstimateDetail` runs
  // that job through the same hook and for the same estimate, so both use the same job key.
  const { busy, running, perform } = useEstimateJobs(estimate);
  // Fetching the PDF changes nothing on the estimate, so it has its own busy flag: it makes the
  // menu button spin but doesn't disable the other buttons.
  const pdf = useOneAtATime();
  const offered = offeredActions(estimate, clientEmail);

  // Performs one action and reports `done` only if `perform` resolves to true. The texts for a
  // failure come from `useEstimateJobs`, so none are passed here.
  const step = async (action: Step, done: string, question?: Question) => {
    // Wrapped in a function so that the request doesn't start here: `perform` receives it together
    // with the question and decides when to call it.
    const take = () => takeStep(estimate, action);
    if (await perform(action, take, question)) showToast(done);
  };
  const openPdf = () =>
    pdf.run(async () => {
      // A failed request also gives null here, as `getEstimatePdfUrl` catches its errors, so the
      // alert below covers both a failure and a PDF that doesn't exist.
      const url = await getEstimatePdfUrl(id);
      if (!url) return showAlert('No PDF', 'The estimate PDF is not available yet.');
      const name = `Estimate ${estimateNumber(estimate)}`;
      const params = { url, name, mime: 'application/pdf', kind: 'file' };
      router.push({ pathname: '/preview', params });
    });
  // `leave` is chained to the deletion, so it runs only once that has succeeded. A rejected
  // deletion skips it and the user stays on the estimate.
  const remove = () => perform('delete', () => deleteEstimate(id).then(leave), QUESTIONS.delete);

  const close = () => setIsOpen(false);
  // Builds a press handler that closes the sheet before it starts the action, so that a question,
  // an alert or a new screen doesn't have to compete with the open sheet.
  const closeAnd = (act: () => unknown) => () => {
    close();
    void act();
  };

  return (
    <>
      <ActionBar toast={toast}>
        {offered.send && (
          <Button
            title="Send to client"
            compact
            style={styles.action}
            busy={running === 'send'}
            disabled={busy}
            onPress={onSend}
          />
        )}
        {offered.approve && (
          <Button
            title="Mark approved"
            kind="secondary"
            compact
            style={styles.action}
            busy={running === 'approve'}
            disabled={busy}
            onPress={() => step('approve', 'Estimate approved')}
          />
        )}
        {offered.order && (
          <Button
            title="Create order"
            kind="secondary"
            compact
            style={styles.action}
            busy={running === 'probate'}
            disabled={busy}
            onPress={() =>
              step(
                'probate',
                'Order created',
                estimate.orders?.length ? QUESTIONS.orderAgain : undefined,
              )
            }
          />
        )}
        <IconButton
          icon="ellipsis-horizontal"
          label="More actions"
          busy={pdf.busy || running === 'cancel' || running === 'delete'}
          disabled={busy}
          onPress={() => setIsOpen(true)}
        />
      </ActionBar>

      {/* Not an `ActionSheet`: its "Cancel" button would look like the action that cancels the estimate. */}
      <BottomSheet visible={isOpen} closesOnTapOutside onClose={close}>
        {offered.edit && (
          <ActionRow
            icon="create-outline"
            label="Edit"
            onPress={closeAnd(() =>
              router.push({ pathname: '/estimate-builder', params: { id: String(id) } }),
            )}
          />
        )}
        <ActionRow icon="download-outline" label="Download PDF" onPress={closeAnd(openPdf)} />
        {offered.cancel && (
          <ActionRow
            icon="close-circle-outline"
            label="Cancel"
            tone="danger"
            onPress={closeAnd(() => step('cancel', 'Estimate cancelled', QUESTIONS.cancel))}
          />
        )}
        {offered.remove && (
          <ActionRow icon="trash-outline" label="Delete" tone="danger" onPress={closeAnd(remove)} />
        )}
      </BottomSheet>
    </>
  );
}

/**
 * The text buttons share the free width evenly. At most two stand side by side, as approving needs
 * the status 'sent' and ordering needs 'approved'.
 */
const styles = StyleSheet.create({ action: { flex: 1, minHeight: 48 } });
