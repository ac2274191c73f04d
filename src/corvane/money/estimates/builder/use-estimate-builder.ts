import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useOpenNext } from '@/corvane/kit/navigation/use-open-next';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { useSaveOnItsWay } from '@/corvane/kit/ui/forms/use-save-on-its-way';
import { useCart } from '@/corvane/money/items/use-cart';
import { useSalesTaxPreview } from '@/corvane/money/items/use-sales-tax-preview';
import type { CompanyLocation } from '@/corvane/records/companies/company';
import { contactsPath } from '@/corvane/records/contacts/api';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { buildItemsPayload, formOf, totalsOf, whatIsMissing } from './estimate-form';
import { createEstimate, estimateRecord } from './estimate-record';
import { partiesOf, taxAddressOf, taxStateOf } from './parties';

/** The estimate that is edited, or the contact whom a new one is for, or neither. */
export type Begun = { estimate?: Estimate | null; client?: Contact | null };

/** Everything about an estimate that is being put together, until it is saved. */
export function useEstimateBuilder({ estimate, client }: Begun) {
  const id = estimate?.id;
  const router = useRouter();
  const workstationId = useActiveWorkstation();
  const cart = useCart(id);
  const form = useFormDraft({
    place: id ? `estimate ${id}` : `new estimate for ${client?.id ?? 'anybody'}`,
    title: id ? `Edit estimate #${id}` : 'New estimate',
    start: formOf({ estimate, client }, cart.begun),
    record: id ? estimateRecord(id, cart) : null,
    alertTitle: 'Could not save',
    whyNot: 'Failed to save the estimate.',
    onClose: () => undefined,
  });
  const { fields } = form;
  const [saved, setSaved] = useState<{ id?: number } | null>(null);
  useSaveOnItsWay(form, () => setSaved({}));
  useOpenNext(saved, ({ id: made }) => {
    if (id) router.dismissTo(`/estimates/${id}`);
    else router.replace(made ? `/estimates/${made}` : '/estimates');
  });

  const { company, contact, tax_exempt } = fields;
  const people = useQuery(
    company && !contact ? contactsPath(company.id) : null,
    undefined,
    listOf<Contact>,
  );
  const sites = useQuery(
    company && 'admin/company-locations',
    { company_id: company?.id },
    listOf<CompanyLocation>,
  );
  const parties = partiesOf(fields, { estimate, people: people.data, sites: sites.data });

  const state = taxStateOf(parties);
  const tax = useSalesTaxPreview({
    items: cart.lines,
    state,
    taxExempt: tax_exempt,
    workstationId,
    billAddr: taxAddressOf(parties, state),
  });
  const totals = totalsOf(cart.lines, tax_exempt, tax.preview);

  const save = async () => {
    const missing = whatIsMissing(parties, cart.lines);
    if (missing) return showAlert(...missing);
    // What the company's records say is saved as it was seen.
    const location_id = parties.site.id;
    form.change({ contact: parties.contact, location_id, items: buildItemsPayload(cart.lines) });
    let made: number | undefined;
    await form.save(
      async (whole) => {
        made = await createEstimate(whole, totals.total, cart);
      },
      () => setSaved({ id: made }),
    );
  };

  return {
    form,
    cart,
    parties,
    tax,
    totals,
    saved: saved !== null,
    /** Whom it is for isn't known for sure yet, or what it consists of. */
    unsettled: people.waiting || sites.waiting || cart.unsettled,
    save,
  };
}
