import { randomUUID } from 'node:crypto';

import type { EstimateItem } from '@/corvane/money/items/item';
import type { Company } from '@/corvane/records/companies/company';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import type { OrderStatus } from '@/corvane/records/orders/order';

import type { StaffMember } from './firm-people';
import { boothsFor } from './firm-products';
import type { Offer } from './firm-sales';

/** A stored line of an estimate. Its name and category are stored with its product. */
export type KeptLine = Omit<EstimateItem, 'id' | 'product' | 'product_id'> & { product_id: number };

/** A stored estimate. The records that it refers to are looked up for each response. */
export type FirmEstimate = Pick<
  Estimate,
  | 'id'
  | 'number'
  | 'estimate_number'
  | 'total'
  | 'created_at'
  | 'sent_at'
  | 'opened_at'
  | 'payment_type'
  | 'description'
  | 'tax_exempt'
  | 'location_id'
> & {
  order_status_id: number;
  person_id: number;
  company_id: number;
  admin_person_id: number;
  order_id: number | null;
  lines: KeptLine[];
  /** The saved versions of the estimate, oldest first. */
  versions: SentVersion[];
  /** The estimate's entry in the dashboard's sales data. Null until the estimate is sent. */
  offer: Offer | null;
};

/** The content of one PDF of an estimate. Each save of the estimate creates a new version. */
export type SentVersion = Pick<FirmEstimate, 'lines' | 'description'> & {
  /** Random part of the PDF's public URL. */
  key: string;
  created_at: string;
  admin_person_id: number;
};

type Others = {
  companies: Company[];
  contacts: Contact[];
  staff: StaffMember[];
  statuses: (OrderStatus & { id: number })[];
};

const STATUS = { sent: 'Sent', approved: 'Approved', won: 'Probate', lost: 'Cancelled' };

/** Generates an estimate for each offer in the dashboard's sales data. */
export function makeEstimates(offers: Offer[], others: Others): FirmEstimate[] {
  const { companies, contacts, staff, statuses } = others;
  const managers = staff.filter(({ role }) => role?.name === 'Project manager');
  return offers.map((offer, i) => {
    const id = 3000 + offers.length - i;
    const company = companies.find(({ name }) => name === offer.customer)!;
    const admin_person_id = managers[id % managers.length]!.id;
    const lines = [boothsFor(offer.total)];
    const description = 'Delivered and set up outside opening hours.';
    const status = statuses.find(
      ({ group, name }) => group === 'estimate' && name === STATUS[offer.stage],
    )!;
    return {
      id,
      number: id,
      estimate_number: `E-${id}`,
      total: offer.total,
      created_at: `${offer.sent} 15:10:00`,
      sent_at: `${offer.sent} 16:45:00`,
      opened_at: offer.stage === 'sent' ? null : `${offer.sent} 21:05:00`,
      payment_type: id % 3 ? 'Check' : 'Wire Transfer',
      description,
      tax_exempt: true,
      location_id: company.locations![0]!.id,
      order_status_id: status.id,
      person_id: contacts.find((contact) => contact.company?.id === company.id)!.id,
      company_id: company.id,
      admin_person_id,
      order_id: offer.order,
      lines,
      versions: makeVersions({ lines, description, admin_person_id }, offer.sent, id % 4),
      offer,
    };
  });
}

/** Generates the versions of an estimate. Earlier ones have more booths than the final one. */
function makeVersions(
  last: Pick<FirmEstimate, 'lines' | 'description' | 'admin_person_id'>,
  sent: string,
  earlier: number,
): SentVersion[] {
  return Array.from({ length: earlier + 1 }, (_, i) => ({
    ...last,
    lines: last.lines.map((line) => ({
      ...line,
      quantity: Number(line.quantity) + 2 * (earlier - i),
    })),
    key: randomUUID(),
    created_at: `${sent} 15:${10 + 12 * i}:00`,
  }));
}
