import type { PersonPictures } from '@/core/ui/image-url';
import type { Amount } from '@/corvane/kit/format/money';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

/** A payout that the user requested. The finance staff pay it through a bill in QuickBooks. */
export type PayoutBill = {
  id: number;
  amount: Amount;
  status: string;
  balance_remaining?: Amount;
  qb_doc_number?: string | number | null;
  created_at?: string | null;
  txn_date?: string | null;
};

export type WalletSummary = {
  contactWallet: { balance?: Amount } | null;
  /** The work orders that the user is paid for. */
  workOrders: Partial<WorkOrder>[];
  payoutBills: PayoutBill[];
  payoutAvailable: boolean;
};

/** A member of staff, with the fields that the wallet's responses have. */
export type WalletPerson = PersonPictures & {
  id: number;
  name?: string | null;
  lastname?: string | null;
};

export type WalletMember = WalletPerson & { role_name?: string | null };

/** A staff member's request for money from a colleague. */
export type MoneyRequest = {
  id: number;
  status: string;
  amount?: Amount;
  note?: string | null;
  created_at?: string | null;
  /** The person asked to pay. */
  fromPerson?: WalletPerson | null;
  from_person?: WalletPerson | null;
  /** The person who made the request and receives the money. */
  toPerson?: WalletPerson | null;
  to_person?: WalletPerson | null;
};

export type MoneyRequests = {
  /** The requests that ask the user to pay. */
  incoming: MoneyRequest[];
  /** The requests that the user made. */
  outgoing: MoneyRequest[];
};

export type RequestAction = 'approve' | 'reject' | 'cancel';
