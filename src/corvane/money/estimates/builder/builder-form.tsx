/*
 * Lays out the estimate form from the state that `useEstimateBuilder` returns and sends edits back
 * to it, keeping none itself. Company comes before contact: until one is chosen, the contact field
 * is just a hint. Choosing either is left to the parent through `onPick`, while lines, tax
 * exemption and document fields write straight to the cart or the form.
 */
import { Text } from 'react-native';

import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormPage } from '@/corvane/kit/ui/forms/form-page';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { text } from '@/corvane/kit/ui/styles';
import { contactDisplayName, contactEmail } from '@/corvane/money/contact-texts';
import { CartItems } from '@/corvane/money/items/cart-items';

import { Totals } from './totals';
import type { useEstimateBuilder } from './use-estimate-builder';
import { DocumentFields } from '../../document-fields';

type Props = {
  /**
   * Typed from the hook's return value, so a change there shows up here as a type error.
   */
  builder: ReturnType<typeof useEstimateBuilder>;
  /**
   * Changes only the label of the save button; `save` is the same for both cases.
   */
  isNew: boolean;
  /**
   * Only asks for a picker to open. The choice comes back through `builder.parties`, not through
   * this call.
   */
  onPick: (what: 'company' | 'contact') => void;
};

/** The estimate's form: company, contact, lines, totals and document fields. */
export function BuilderForm({ builder, isNew, onPick }: Props) {
  // `unsettled` keeps the save button disabled, and `form.saving` disables the pick rows, so
  // company and contact can't be changed from here while a save is running.
  const { form, cart, parties, tax, totals, unsettled, save } = builder;
  // `site` supplies the line under the company's name: its address, or its phone if the address is
  // empty. A company without a name is shown by its id, such as “Company #7”.
  const { company, contact, site } = parties;
  return (
    <FormPage
      {...form.frame}
      saveLabel={isNew ? 'Create estimate' : 'Update estimate'}
      disabled={unsettled}
      onSave={save}
    >
      <FormField label="Company" withRows>
        {company ? (
          <PickRow
            icon="business-outline"
            title={company.name || `Company #${company.id}`}
            subtitle={site.address || site.phone}
            endIcon="swap-horizontal"
            disabled={form.saving}
            onPress={() => onPick('company')}
          />
        ) : (
          <PickRow
            icon="business-outline"
            title="Select a company"
            subtitle="Search existing, find on Google, or add manually"
            endIcon="chevron-forward"
            disabled={form.saving}
            onPress={() => onPick('company')}
          />
        )}
      </FormField>
      <FormField label="Associated contact" withRows={!!company}>
        {!company ? (
          <Text style={text.muted}>Select a company first</Text>
        ) : contact ? (
          <PickRow
            icon="person-outline"
            title={contactDisplayName(contact) || 'Unnamed'}
            subtitle={contactEmail(contact)}
            endIcon="swap-horizontal"
            disabled={form.saving}
            onPress={() => onPick('contact')}
          />
        ) : (
          <PickRow
            icon="person-add-outline"
            title="Select or add a contact"
            endIcon="chevron-forward"
            disabled={form.saving}
            onPress={() => onPick('contact')}
          />
        )}
      </FormField>
      <CartItems cart={cart} />
      <Totals
        {...totals}
        tax={tax}
        taxExempt={form.fields.tax_exempt}
        onChange={(tax_exempt) => form.set('tax_exempt', tax_exempt)}
      />
      <DocumentFields
        paymentType={form.field('payment_type')}
        cc={form.text('cc')}
        description={form.text('description')}
      />
    </FormPage>
  );
}
