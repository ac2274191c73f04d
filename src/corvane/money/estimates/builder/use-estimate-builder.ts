import { useEffect, useEffectEvent, useState } from 'react';

import { isUnchanged } from '@/core/api/same-record';
import { showAlert } from '@/core/device/dialogs';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useOpenNext } from '@/corvane/kit/navigation/use-open-next';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { useSaveOnItsWay } from '@/corvane/kit/ui/forms/use-save-on-its-way';
import type { EstimateItem } from '@/corvane/money/items/item';
import { useCart } from '@/corvane/money/items/use-cart';
import { useSalesTaxPreview } from '@/corvane/money/items/use-sales-tax-preview';
import type { CompanyLocation } from '@/corvane/records/companies/company';
import { contactsPath } from '@/corvane/records/contacts/api';
import type { Contact } from '@/corvane/records/contacts/contact';
import type { Estimate } from '@/corvane/records/estimates/estimate';

import { formOf, totalsOf, whatIsMissing } from './estimate-form';
import { createEstimate, estimateRecord } from './estimate-record';
import { partiesOf, taxAddressOf, taxStateOf } from './parties';

/** What the builder opens with: an estimate to edit, the contact for a new estimate, or neither. */
export type Begun = { estimate?: Estimate | null; client?: Contact | null };

/** The estimate builder's state: form, cart, company and contact, tax preview, and the save action. */
export function useEstimateBuilder({ estimate, client }: Begun) {
  const id = estimate?.id;
  const router = useRouter();
  const workstationId = useActiveWorkstation();
  const cart = useCart(id);
  const [saved, setSaved] = useState<{ id?: number } | null>(null);
  const start = formOf({ estimate, client });
  const form = useFormDraft({
    place: id ? `estimate ${id}` : `new estimate for ${client?.id ?? 'anybody'}`,
    title: id ? `Edit estimate #${id}` : 'New estimate',
    start,
    record: id ? estimateRecord(id, start, cart.lines, cart) : null,
    alertTitle: 'Could not save',
    whyNot: 'Failed to save the estimate.',
    // The form also closes after the answer "Don't save it again": the list of estimates then shows
    // whether the earlier one was stored.
    onClose: () => setSaved({}),
  });
  const { fields } = form;
  useSaveOnItsWay(form, () => setSaved({}));
  useOpenNext(saved, ({ id: made }) => {
    if (id) router.dismissTo(`/estimates/${id}`);
    else if (made) router.replace(`/estimates/${made}`);
    else router.dismissTo('/estimates');
  });

  // Edited lines are part of the draft, so they are kept and discarded together with the fields.
  useState(() => fields.lines && cart.resume(fields.lines));
  const keepLines = useEffectEvent((lines: EstimateItem[]) => {
    const isEdited = !id || fields.lines || !isUnchanged(lines, cart.begun);
    if (isEdited) form.set('lines', lines);
  });
  useEffect(() => {
    if (!cart.unsettled) keepLines(cart.lines);
  }, [cart.lines, cart.unsettled]);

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
    if (cart.hasUnreadChange()) {
      cart.refetch();
      return showAlert('Could not save', 'The items have changed. Check them, then save again.');
    }
    const missing = whatIsMissing(parties, cart.lines);
    if (missing) return showAlert(...missing);
    // Save the default contact and location that the form shows, even if the user never picked them.
    const location_id = parties.site.id;
    form.change({ contact: parties.contact, location_id });
    let made: number | undefined;
    await form.save(
      async (whole) => {
        made = await createEstimate(whole, cart.lines, totals.total, cart);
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
    /** True while contacts, locations or lines are loading or a line is being deleted. Disables saving. */
    unsettled: people.waiting || sites.waiting || cart.unsettled,
    save,
  };
}
