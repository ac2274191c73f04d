import { isUnanswered, mayBeDone } from '@/core/api/errors';
import { askYesOrNo, showAlert } from '@/core/device/dialogs';
import { cents } from '@/corvane/kit/format/cents';
import { formatMoney } from '@/corvane/kit/format/money';

import { LostAnswer, notDone, NOT_KNOWN } from './lost-answer';
import { fetchWalletMe, sendMoney, type Transfer } from './wallet-api';

/** The balances, in cents, from before the transfers that were never confirmed. */
const unconfirmed = new Map<string, number>();

let last: Promise<void> = Promise.resolve();

/**
 * Sends money to a colleague. No list has transfers: only the balance tells whether one went through.
 * So it is read before each, and they wait for each other.
 */
export function sendMoneyOnce(transfer: Transfer): Promise<void> {
  const sent = last.then(() => sendAndCompare(transfer));
  last = sent.catch(() => undefined);
  return sent;
}

async function sendAndCompare(transfer: Transfer): Promise<void> {
  const { fromPersonId, toPersonId } = transfer;
  const amount = cents(transfer.amount);
  const before = await readBalance().catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
    throw new LostAnswer('The server can’t be reached. Nothing was sent.');
  });

  // It may have arrived since: only the person can tell it from another one to the same colleague.
  const key = [fromPersonId, toPersonId, amount].join();
  const earlier = unconfirmed.get(key);
  if (earlier !== undefined && earlier !== before) {
    const wentThrough = await askAboutEarlier(amount, earlier, before);
    if (wentThrough === null) throw new LostAnswer('Nothing was sent.');
    unconfirmed.delete(key);
    if (wentThrough) return;
  }

  try {
    await sendMoney(transfer);
    unconfirmed.delete(key);
  } catch (failure) {
    if (!mayBeDone(failure)) throw failure;
    unconfirmed.set(key, before);
    await findInBalance(amount, before, failure);
    unconfirmed.delete(key);
  }
}

/** Tells the person that the money left. Fails where that isn't certain, and says what is known. */
async function findInBalance(amount: number, before: number, failure: unknown): Promise<void> {
  const now = await readBalance().catch(() => undefined);
  if (now === undefined) throw new LostAnswer(NOT_KNOWN);
  if (now === before) {
    throw notDone(failure, `your balance is still ${dollars(now)}: no money has left it`);
  }
  if (now !== before - amount) {
    throw new LostAnswer(
      `The server didn’t confirm it. Your balance was ${dollars(before)} and is ${dollars(now)} now: ask whether the money arrived before you send it again.`,
    );
  }
  showAlert(
    'Money sent',
    `The server didn’t confirm it, but ${dollars(amount)} left your wallet. Your balance is ${dollars(now)} now.`,
  );
}

const askAboutEarlier = (amount: number, before: number, now: number) =>
  askYesOrNo({
    title: 'Did it go through?',
    message: `You sent this person ${dollars(amount)} before, and the server didn’t confirm it. Your balance was ${dollars(before)} then and is ${dollars(now)} now.`,
    yes: 'Yes, it was sent',
    no: 'No, send it now',
  });

const readBalance = async () => cents((await fetchWalletMe()).contactWallet?.balance);

const dollars = (amount: number) => formatMoney(amount / 100);
