import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { apiError } from '@/core/api/errors';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { failureWords } from '@/corvane/kit/data/failure-words';
import { useQuery } from '@/corvane/kit/data/use-query';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Empty } from '@/corvane/kit/ui/state-views';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import { PdfPreview } from '@/corvane/records/files/pdf-preview';
import { StatusBanner } from '@/corvane/records/files/status-banner';
import { useBanner } from '@/corvane/records/files/use-banner';

import { orderPath, selectOrder } from '../order-api';
import type { OrderTabProps } from '../order-tab';
import { proposalPath, selectProposal, sendProposal, type Proposal } from './proposal';
import { SendProposalModal } from './send-proposal-modal';

const NONE = 'No proposal for this order yet.';

/** The document that the customer is offered an order with. It is made elsewhere. */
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
  // It goes to the address that the customer has by now.
  const newest = useQuery(choosing ? orderPath(orderId) : null, undefined, selectOrder);
  const { client, client_name } = newest.data?.order ?? order;
  const { busy, run } = useOneAtATime();
  const { banner, setBanner } = useBanner({ errorsStay: true });
  const [attempts, setAttempts] = useState(0);

  const choose = () => {
    setBanner(null);
    setChoosing(true);
  };
  const submitSend = (emails: string[]) =>
    run(async () => {
      setBanner(null);
      try {
        await sendProposal(orderId, emails);
      } catch (failure) {
        const words = apiError(failure, 'Could not send the proposal.');
        return setBanner({ kind: 'err', text: failureWords(failure, words) });
      }
      setChoosing(false);
      setBanner({ kind: 'ok', text: `Proposal sent to ${emails.length} recipient(s)` });
    });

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
          busy={busy || newest.waiting}
          onPress={choose}
        />
      </View>
      {banner && <StatusBanner {...banner} />}
      <PdfPreview
        key={attempts}
        url={proposal.url}
        style={styles.pdf}
        onRetry={() => setAttempts(attempts + 1)}
      />
      <SendProposalModal
        visible={choosing && !newest.waiting}
        customerEmail={client?.user?.email || client?.email || null}
        clientName={client?.name || client_name || null}
        busy={busy}
        error={banner?.kind === 'err' ? banner.text : null}
        onClose={() => setChoosing(false)}
        onSubmit={submitSend}
      />
    </>
  );
}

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
