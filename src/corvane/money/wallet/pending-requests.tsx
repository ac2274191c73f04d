/*
 * Shows the money requests that still await an answer, in one card with a group for each
 * direction. The lists, the action in flight and `act` come from the `useMoneyRequests` result
 * that the parent passes in, so this component holds no state. A press in a row goes through
 * `ask`, which words the confirmation and hands it to `act` together with the request's id and
 * action.
 */
import { StyleSheet, Text, View } from 'react-native';

import { SavingContext } from '@/core/ui/saving-context';
import { formatMoney } from '@/corvane/kit/format/money';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { text } from '@/corvane/kit/ui/styles';

import { RequestRow } from './request-row';
import type { useMoneyRequests } from './use-money-requests';
import { payeeOf, payerOf, requestPersonName } from './wallet-people';
import type { MoneyRequest, RequestAction } from './wallet-records';

/**
 * Each title serves twice: as the dialog's heading and as the label of its confirming button.
 */
const QUESTIONS = {
  approve: { title: 'Approve and send', message: 'Approve this request and send the money?' },
  reject: { title: 'Reject request', message: 'Reject this money request?' },
  cancel: { title: 'Cancel request', message: 'Cancel this money request?' },
};

/**
 * Taken from the hook's return type, so a change to the hook shows up here as a type error.
 */
type Props = { requests: ReturnType<typeof useMoneyRequests> };

/** Lists the pending money requests, both those that the user received and those that they sent. */
export function PendingRequests({ requests }: Props) {
  const { incoming, outgoing, failed, refetch, running, rest, act } = requests;
  const count = incoming.length + outgoing.length;

  // `about` is passed on its own and also inside the message, so both describe the same request.
  // Rejecting and cancelling are marked as destructive, approving isn't. The dialog's way out is
  // labelled "Back", since "Cancel" could be mistaken for cancelling the request.
  const ask = (request: MoneyRequest, action: RequestAction) => {
    const { title, message } = QUESTIONS[action];
    const about = inFull(request, action);
    void act(request.id, action, about, {
      title,
      message: `${message}\n\n${about}`,
      action: title,
      cancel: 'Back',
      destructive: action !== 'approve',
    });
  };

  // A failed load doesn't hide requests that are still in the lists: the retry line then stands
  // above them in the card.
  const unread = failed && <RetryLine message="Could not load money requests." onRetry={refetch} />;
  // Without requests there is no card: the result is the bare retry line after a failure, and
  // otherwise nothing.
  if (count === 0) return unread;
  return (
    <Card withRows>
      {unread}
      <View style={styles.head}>
        <Icon name="mail-unread-outline" size={18} color={colors.textSecondary} />
        <Text style={[text.name, styles.title]} role="heading">
          Pending money requests
        </Text>
        <Text style={styles.count}>{count}</Text>
      </View>
      <SavingContext value={rest}>
        {incoming.length > 0 && <Text style={styles.group}>They want money from you</Text>}
        {incoming.map((request) => (
          <RequestRow
            key={request.id}
            request={request}
            person={payeeOf(request)}
            title={requestPersonName(payeeOf(request))}
            actions={['approve', 'reject']}
            running={running}
            onAction={(action) => ask(request, action)}
          />
        ))}
        {outgoing.length > 0 && <Text style={styles.group}>You requested money</Text>}
        {outgoing.map((request) => (
          <RequestRow
            key={request.id}
            request={request}
            person={payerOf(request)}
            title={`Waiting on ${requestPersonName(payerOf(request))}`}
            actions={['cancel']}
            running={running}
            onAction={(action) => ask(request, action)}
          />
        ))}
      </SavingContext>
    </Card>
  );
}

/** Describes a money request for the confirmation dialog. The request's row may cut off the note. */
function inFull(request: MoneyRequest, action: RequestAction): string {
  // Names the other party. Cancelling is offered for outgoing requests, where that is the payer;
  // approving and rejecting are offered for incoming ones, where it is the payee. A new action
  // needs its side chosen here.
  const person = action === 'cancel' ? payerOf(request) : payeeOf(request);
  const subject = `${requestPersonName(person)} · ${formatMoney(request.amount)}`;
  // A null or empty note leaves out the second line, quotes included.
  return request.note ? `${subject}\n“${request.note}”` : subject;
}

/**
 * The count's line height and least width are both 24 and its radius is half of that, so one digit
 * sits in a circle and a longer number stretches it to a pill.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1 },
  count: {
    minWidth: 24,
    paddingHorizontal: 6,
    borderRadius: 12,
    textAlign: 'center',
    fontFamily: fonts.semibold,
    fontSize: 13,
    lineHeight: 24,
    color: colors.onBrand,
    backgroundColor: colors.brand,
  },
  group: { ...text.caption, marginTop: spacing.md },
});
