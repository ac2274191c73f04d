/*
 * Loads an order's proposal, previews its PDF and emails it to chosen recipients. ProposalTab
 * fetches it and picks between the empty state and ShownProposal, which holds the state for
 * sending. There the button opens the modal, the modal hands its addresses to submitSend, and that
 * runs the request as the job 'send'. A failure is shown from the job, a success from the separate
 * banner state.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { mailFailureWords } from '@/corvane/kit/data/failure-words';
import { ifStillSo } from '@/corvane/kit/data/still-so';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Empty } from '@/corvane/kit/ui/state-views';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import { PdfPreview } from '@/corvane/records/files/pdf-preview';
import { StatusBanner } from '@/corvane/records/files/status-banner';
import { useBanner } from '@/corvane/records/files/use-banner';
import type { Order } from '@/corvane/records/orders/order';

import { orderNow } from '../order-api';
import type { OrderTabProps } from '../order-tab';
import { proposalPath, selectProposal, sendProposal, type Proposal } from './proposal';
import { SendProposalModal } from './send-proposal-modal';

const NONE = 'No proposal for this order yet.';

/** Shows an order's proposal and emails it to the customer. Proposals aren't created in this app. */
export function ProposalTab({ order, orderId }: Pick<OrderTabProps, 'order' | 'orderId'>) {
  const query = useQuery(proposalPath(orderId), undefined, selectProposal);
  return (
    <RecordView query={query} loading="Loading proposal..." missing={NONE}>
      {({ proposal }) =>
        proposal ? (
          <ShownProposal proposal={proposal} order={order} orderId={orderId} />
        ) : (
          <Empty label={NONE} icon="document-outline" />
        )
      }
    </RecordView>
  );
}

type Props = Pick<OrderTabProps, 'order' | 'orderId'> & { proposal: Proposal };

function ShownProposal({ proposal, order, orderId }: Props) {
  const [choosing, setChoosing] = useState(false);
  const router = useRouter();
  const { client, client_name } = order;
  const { busy, failed, forget, run } = useJobs(
    `proposal of order ${orderId}`,
    `Proposal for order #${orderId}`,
  );
  const { banner, setBanner } = useBanner();
  // Serves as the key of the preview. Each retry raises it by one, say from 0 to 1, and React then
  // mounts a new PdfPreview in place of the old one.
  const [attempts, setAttempts] = useState(0);

  const choose = () => {
    // The modal takes its error from failed, so without this it would open with the message of the
    // previous attempt.
    if (failed) forget(failed);
    setChoosing(true);
  };
  const submitSend = async (emails: string[]) => {
    // The default recipient comes from the order on screen, which may be out of date. So ifStillSo
    // gets the order as it is now, the order on screen and customerEmail, the value that matters
    // in both. The sending is passed as a function, so that it doesn't start before ifStillSo
    // calls it.
    const isSent = await run(
      'send',
      () => ifStillSo(orderNow(orderId), order, customerEmail, () => sendProposal(orderId, emails)),
      'Not sent',
      {
        whyNot: mailFailureWords('Could not send the proposal.'),
        inline: true,
        // The tab parameter is needed to name the proposal tab, as the path alone names just the
        // order.
        open: () =>
          router.push({ pathname: '/orders/[id]', params: { id: orderId, tab: 'proposal' } }),
      },
    );
    // After a failure the modal stays open and its form stays mounted, so the user can try again
    // with the same recipients.
    if (!isSent) return;
    setChoosing(false);
    setBanner({ kind: 'ok', text: `Proposal sent to ${emails.length} recipient(s)` });
  };

  return (
    <>
      <View style={styles.bar}>
        <View style={styles.file}>
          <Text style={text.name} numberOfLines={1}>
            {proposal.name}
          </Text>
          <StatusBadge status={proposal.status} />
        </View>
        <Button
          title="Send to client"
          label="Send proposal to client"
          icon="paper-plane"
          compact
          busy={busy}
          onPress={choose}
        />
      </View>
      {failed?.why && <StatusBanner kind="err" text={failed.why} />}
      {banner && <StatusBanner {...banner} />}
      <PdfPreview
        key={attempts}
        url={proposal.url}
        style={styles.pdf}
        onRetry={() => setAttempts(attempts + 1)}
      />
      <SendProposalModal
        visible={choosing}
        customerEmail={customerEmail(order)}
        clientName={client?.name || client_name || null}
        busy={busy}
        error={failed?.why}
        onClose={() => setChoosing(false)}
        onSubmit={submitSend}
      />
    </>
  );
}

/**
 * The address of the client's user account goes before the client's own. Because || also skips an
 * empty string, an empty account address falls through to the other one, and null means that both
 * are missing or empty. The modal's default recipient and the check before sending must both use
 * this function, or they could disagree.
 */
const customerEmail = ({ client }: Order): string | null =>
  client?.user?.email || client?.email || null;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
  },
  file: { flex: 1, minWidth: 0, gap: spacing.xs },
  pdf: { marginHorizontal: spacing.lg },
});
