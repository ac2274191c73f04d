import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { askToConfirm, showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useGoBackFromHere } from '@/corvane/kit/navigation/use-go-back';
import { ActionBar } from '@/corvane/kit/ui/action-bar';
import { ActionRow } from '@/corvane/kit/ui/action-row';
import { BottomSheet } from '@/corvane/kit/ui/bottom-sheet';
import { Button } from '@/corvane/kit/ui/button';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { useToast } from '@/corvane/kit/ui/toast';
import { SendEstimateModal } from '@/corvane/money/send-document-sheet';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { estimateNumber } from './estimate-texts';
import {
  deleteEstimate,
  getEstimatePdfUrl,
  sendEstimate,
  takeStep,
  type Step,
} from './estimates-api';
import { offeredActions } from './offered-actions';
import { whyNot, type Action } from './why-not';

type Props = { estimate: Estimate; clientEmail: string | null };

/** What can be done about an estimate, one thing at a time. */
export function EstimateActions({ estimate, clientEmail }: Props) {
  const { id } = estimate;
  const router = useRouter();
  const leave = useGoBackFromHere('/estimates');
  const [open, setOpen] = useState<'recipients' | 'more' | null>(null);
  const [running, setRunning] = useState<Action | null>(null);
  const { busy, run } = useOneAtATime();
  const { toast, showToast } = useToast();
  const offered = offeredActions(estimate, clientEmail);
  const close = () => setOpen(null);

  const perform = (action: Action, act: () => Promise<unknown>) =>
    run(async () => {
      setRunning(action);
      try {
        await act();
      } catch (failure) {
        showAlert(...whyNot(action, failure));
      }
    });
  const step = (action: Step, done: string) =>
    perform(action, async () => {
      await takeStep(estimate, action);
      showToast(done);
    });

  const createOrder = async () => {
    const again = !!estimate.orders?.length;
    const sure =
      !again ||
      (await askToConfirm({
        title: 'Create another order',
        message: 'An order was made of this estimate already.',
        action: 'Create order',
        cancel: 'Keep',
      }));
    if (sure) await step('probate', 'Order created');
  };
  const openPdf = () =>
    perform('pdf', async () => {
      const url = await getEstimatePdfUrl(id);
      if (!url) return showAlert('No PDF', 'The estimate PDF is not available yet.');
      const name = `Estimate ${estimateNumber(estimate)}`;
      const params = { url, name, mime: 'application/pdf', kind: 'file' };
      router.push({ pathname: '/preview', params });
    });
  const cancel = async () => {
    const sure = await askToConfirm({
      title: 'Cancel estimate',
      message: 'Cancel this estimate? This cannot be undone.',
      action: 'Cancel estimate',
      cancel: 'Keep',
      destructive: true,
    });
    if (sure) await step('cancel', 'Estimate cancelled');
  };
  const remove = async () => {
    const sure = await askToConfirm({
      title: 'Delete estimate',
      message: 'Delete this estimate permanently? This action cannot be undone.',
      action: 'Delete',
      cancel: 'Keep',
      destructive: true,
    });
    if (!sure) return;
    await perform('delete', async () => {
      await deleteEstimate(id);
      leave();
    });
  };

  const closeAnd = (act: () => unknown) => () => {
    close();
    void act();
  };
  const spins = (...actions: Action[]) => busy && actions.some((action) => action === running);

  return (
    <>
      <ActionBar toast={toast}>
        {offered.send && (
          <Button
            title="Send to client"
            compact
            style={styles.action}
            busy={spins('send')}
            disabled={busy}
            onPress={() => setOpen('recipients')}
          />
        )}
        {offered.approve && (
          <Button
            title="Mark approved"
            kind="secondary"
            compact
            style={styles.action}
            busy={spins('approve')}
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
            busy={spins('probate')}
            disabled={busy}
            onPress={createOrder}
          />
        )}
        <IconButton
          icon="ellipsis-horizontal"
          label="More actions"
          busy={spins('pdf', 'cancel', 'delete')}
          disabled={busy}
          onPress={() => setOpen('more')}
        />
      </ActionBar>

      {/* No way out named “Cancel”: that is what one of the actions is called. */}
      <BottomSheet visible={open === 'more'} closesOnTapOutside onClose={close}>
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
            onPress={closeAnd(cancel)}
          />
        )}
        {offered.remove && (
          <ActionRow icon="trash-outline" label="Delete" tone="danger" onPress={closeAnd(remove)} />
        )}
      </BottomSheet>
      <SendEstimateModal
        visible={open === 'recipients'}
        clientEmail={clientEmail}
        busy={busy}
        onClose={close}
        onSubmit={(recipients) =>
          perform('send', async () => {
            const said = await sendEstimate(estimate, recipients);
            close();
            showToast(said);
          })
        }
      />
    </>
  );
}

const styles = StyleSheet.create({ action: { flex: 1, minHeight: 48 } });
