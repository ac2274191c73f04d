import { useState } from 'react';

import { apiError, isUnanswered, mayBeDone } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { listOf } from '@/corvane/kit/data/list-of';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useOpenNext } from '@/corvane/kit/navigation/use-open-next';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { useSaveOnItsWay } from '@/corvane/kit/ui/forms/use-save-on-its-way';
import { useSalesTaxPreview } from '@/corvane/money/items/use-sales-tax-preview';
import { useTempItems } from '@/corvane/money/items/use-temp-items';
import type { CompanyLocation } from '@/corvane/records/companies/company';
import { contactsPath } from '@/corvane/records/contacts/api';
import type { Contact } from '@/corvane/records/contacts/contact';
import { contactPath, selectContact } from '@/corvane/records/contacts/contact-record';

import {
  estimateBody,
  formOf,
  NO_LINES,
  totalsOf,
  whatIsMissing,
  type EstimateForm,
} from './estimate-form';
import { companyOf, ownContact, partiesOf, taxAddressOf, taxStateOf } from './parties';
import { createEstimate, updateEstimate } from './save-estimate';
import { tellNotLoaded, useEditedEstimate } from './use-edited-estimate';

/** The `id` of the estimate that is edited, or that of the contact whom a new one is for, or neither. */
export type Begun = { id?: number; contactId?: number };

/** Everything about an estimate that is being put together, until it is saved. */
export function useEstimateBuilder({ id, contactId }: Begun) {
  const router = useRouter();
  const workstationId = useActiveWorkstation();
  const cart = useTempItems();
  const edited = useEditedEstimate(id, cart.loadToTemp);
  const client = useQuery(contactId ? contactPath(contactId) : null, undefined, selectContact);

  const form = useFormDraft<EstimateForm>({
    place: id ? `estimate ${id}` : `new estimate for ${contactId ?? 'anybody'}`,
    title: id ? `Edit estimate #${id}` : 'New estimate',
    start: formOf(edited.estimate),
    whyNot,
    onClose: () => undefined,
  });
  const { fields } = form;
  const [saved, setSaved] = useState<{ id?: number } | null>(null);
  useSaveOnItsWay(form, () => setSaved({}));
  useOpenNext(saved, ({ id: made }) => {
    if (id) router.dismissTo(`/estimates/${id}`);
    else router.replace(made ? `/estimates/${made}` : '/estimates');
  });

  const known = { estimate: edited.estimate, client: client.data };
  const company = companyOf(fields, known);
  const people = useQuery(
    company && !ownContact(fields, known) ? contactsPath(company.id) : null,
    undefined,
    listOf<Contact>,
  );
  const sites = useQuery(
    company && 'admin/company-locations',
    { company_id: company?.id },
    listOf<CompanyLocation>,
  );
  const parties = partiesOf(fields, { ...known, people: people.data, sites: sites.data });

  const { tax_exempt } = fields;
  const state = taxStateOf(parties);
  const tax = useSalesTaxPreview({
    items: cart.items,
    state,
    taxExempt: tax_exempt,
    workstationId,
    billAddr: taxAddressOf(parties, state),
  });

  const save = async () => {
    if (id && !edited.estimate) return tellNotLoaded();
    // Where nobody knows whether it was made, the estimate may have taken the items.
    const mayStand = !id && mayBeDone(form.failure);
    const missing = whatIsMissing(parties, cart.isCurrent && !mayStand ? cart.items : null);
    if (missing) return showAlert(...missing);

    let made: number | undefined;
    const deliver = async () => {
      const lines = cart.isCurrent ? cart.items : await cart.reload();
      if (!lines) throw new NoLines('Could not load items');
      if (!lines.length && !mayStand) throw new NoLines(NO_LINES);
      const body = estimateBody(fields, parties, lines);
      if (id) await updateEstimate(id, body);
      else
        made = await createEstimate(body, parties, totalsOf(lines, tax_exempt, tax.preview).total);
    };
    const { failure } = await form.save(deliver, () => setSaved({ id: made }));
    if (failure && form.isShown()) showAlert('Could not save', whyNot(failure));
  };

  return {
    form,
    cart,
    parties,
    tax,
    totals: totalsOf(cart.items, tax_exempt, tax.preview),
    /** What it is all about is still being read, or it is saved and opens. */
    loading: edited.loading || client.waiting || saved !== null,
    /** The estimate to edit could not be read: nothing is saved over it. */
    retry: id && !edited.estimate ? edited.retry : null,
    /** Whom it is for isn't known for sure yet, or what it consists of. */
    unsettled: people.waiting || sites.waiting || cart.removing,
    save,
  };
}

class NoLines extends Error {}

function whyNot(failure: unknown): string {
  if (failure instanceof NoLines) return failure.message;
  return isUnanswered(failure) ? UNANSWERED : apiError(failure, 'Failed to save the estimate.');
}

const UNANSWERED =
  'The server gave no answer. Save again: should the estimate be there all the same, there won’t be another one.';
