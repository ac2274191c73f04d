import type { Company } from '@/corvane/records/companies/company';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Estimate } from '@/corvane/records/estimates/estimate';
import type { OrderStatus } from '@/corvane/records/orders/types';

import type { StaffMember } from './firm-people';
import type { Offer } from './firm-sales';

/** An estimate as it is kept: whom and what it refers to is looked up when it is asked for. */
export type FirmEstimate = Pick<
  Estimate,
  'id' | 'number' | 'estimate_number' | 'total' | 'created_at' | 'sent_at' | 'opened_at'
> & {
  order_status_id: number;
  person_id: number;
  company_id: number;
  admin_person_id: number;
  order_id: number | null;
};

type Others = {
  companies: Company[];
  contacts: Contact[];
  staff: StaffMember[];
  statuses: (OrderStatus & { id: number })[];
};

/** What the customers were offered, the newest first. */
export function makeEstimates(offers: Offer[], others: Others): FirmEstimate[] {
  const { companies, contacts, staff, statuses } = others;
  const managers = staff.filter(({ role }) => role?.name === 'Project manager');
  const statusNamed = (asked: string) =>
    statuses.find(({ group, name }) => group === 'estimate' && name === asked)!.id;
  const [sent, approved] = [statusNamed('Sent'), statusNamed('Approved')];
  return offers.map((offer, i) => {
    const id = 3000 + offers.length - i;
    const company = companies.find(({ name }) => name === offer.customer)!;
    return {
      id,
      number: id,
      estimate_number: `E-${id}`,
      total: offer.total,
      created_at: `${offer.sent} 15:10:00`,
      sent_at: `${offer.sent} 16:45:00`,
      opened_at: offer.stage === 'sent' ? null : `${offer.sent} 21:05:00`,
      order_status_id: offer.stage === 'sent' ? sent : approved,
      person_id: contacts.find((contact) => contact.company?.id === company.id)!.id,
      company_id: company.id,
      admin_person_id: managers[id % managers.length]!.id,
      order_id: offer.order,
    };
  });
}
