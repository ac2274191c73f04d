import type { PersonPictures } from '@/core/ui/image-url';
import type { Amount } from '@/corvane/kit/format/money';
import type { WorkOrder } from '@/corvane/records/work-orders/work-order';

/** What the member asked to be paid out. Finance pays it from a bill in QuickBooks. */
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
  /** The work that the member is paid for. */
  workOrders: Partial<WorkOrder>[];
  payoutBills: PayoutBill[];
  payoutAvailable: boolean;
};

/** Somebody of the staff, as the wallet names them. */
export type WalletPerson = PersonPictures & {
  id: number;
  name?: string | null;
  lastname?: string | null;
};

export type WalletMember = WalletPerson & { role_name?: string | null };

/** One member asks another one for money. */
export type MoneyRequest = {
  id: number;
  status: string;
  amount?: Amount;
  note?: string | null;
  created_at?: string | null;
  /** Who is asked to pay. */
  fromPerson?: WalletPerson | null;
  from_person?: WalletPerson | null;
  /** Who asked, and gets the money. */
  toPerson?: WalletPerson | null;
  to_person?: WalletPerson | null;
};

export type MoneyRequests = {
  /** The member is asked to pay these. */
  incoming: MoneyRequest[];
  /** The requests that the member made. */
  outgoing: MoneyRequest[];
};

export type RequestAction = 'approve' | 'reject' | 'cancel';
