/*
 * Collects what a new invoice needs and sends it. The fields live in a form draft and the lines in
 * the cart, which the item list edits and the subtotal reads. Saving checks that there is a
 * customer and at least one line, then hands both sources to createInvoice. The outcome is a
 * destination kept in `next`, and useOpenNext does the actual navigation from there. The ids from
 * the route merely supply starting values.
 */
import { useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { useRouteId } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { formatMoney } from '@/corvane/kit/format/money';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useOpenNext } from '@/corvane/kit/navigation/use-open-next';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { FormPage } from '@/corvane/kit/ui/forms/form-page';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { useSaveOnItsWay } from '@/corvane/kit/ui/forms/use-save-on-its-way';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { Loading } from '@/corvane/kit/ui/state-views';
import { contactDisplayName, contactEmail } from '@/corvane/money/contact-texts';
import { CartItems } from '@/corvane/money/items/cart-items';
import { subtotalOf } from '@/corvane/money/items/item';
import { INVOICE_TYPES, PAYMENT_TYPES } from '@/corvane/money/items/payment-types';
import { useCart } from '@/corvane/money/items/use-cart';
import { contactPath, selectContact } from '@/corvane/records/contacts/contact-record';

import { ClientPicker } from './client-picker';
import { createInvoice, type InvoiceDraft } from './create-invoice';
import { OrderField } from './order-field';
import { DocumentFields } from '../../document-fields';

type Props = { contactId?: number; orderId?: number };

/** The form for a new invoice. The route can preselect the contact and the order. */
export function NewInvoiceScreen() {
  const asked: Props = { contactId: useRouteId('contactId'), orderId: useRouteId('orderId') };
  // The key remounts the form when the route's ids change, so that no state of the previous
  // invoice survives. A missing id leaves its place empty: contact 9 alone gives "9," and order 9
  // alone gives ",9", so the two can't be confused.
  return <NewInvoice key={Object.values(asked).join()} {...asked} />;
}

/**
 * Holds all state of one invoice form. It is separate from the exported component because the key
 * must sit on the component whose state it resets.
 */
function NewInvoice({ contactId, orderId }: Props) {
  const router = useRouter();
  const cart = useCart();
  const contact = useQuery(contactId ? contactPath(contactId) : null, undefined, selectContact);
  const [picking, setPicking] = useState(false);
  // Null while the form is in use. Setting it ends the form, whether the invoice was stored or the
  // user leaves.
  const [next, setNext] = useState<'/sales' | '/invoices' | `/invoices/${number}` | null>(null);

  // The page of a stored invoice replaces this screen, so that Back doesn't return to a form that
  // was already sent.
  useOpenNext(next, (href) => {
    // Return to a list that is already open, so that Back doesn't lead from it to the same list.
    if (href === '/sales' || href === '/invoices') router.dismissTo(href);
    else router.replace(href);
  });

  // Built anew on each render, so `customer` is filled in once the contact has loaded. The route
  // supplies just the order's number, hence a label such as "#31" without the client's name.
  const start: InvoiceDraft = {
    // The contact from the route. If the user picks another customer while it loads, that one is kept.
    customer: contact.data,
    order: orderId ? { id: orderId, label: `#${orderId}` } : null,
    invoiceType: '',
    paymentType: PAYMENT_TYPES[0]!,
    cc: '',
    description: '',
  };
  // The place tells the drafts of different invoices apart, and the order takes precedence.
  // Contact 5 with order 9 gives "new invoice for order 9", contact 5 alone "new invoice for 5",
  // and neither "new invoice for somebody".
  const form = useFormDraft({
    place: orderId
      ? `new invoice for order ${orderId}`
      : `new invoice for ${contactId ?? 'somebody'}`,
    title: 'New invoice',
    start,
    alertTitle: 'Could not save',
    whyNot: 'Failed to create the invoice.',
    // The form also closes after the answer "Don't save it again": the list of invoices then shows
    // whether the earlier one was stored.
    onClose: () => setNext('/invoices'),
  });
  useSaveOnItsWay(form, () => setNext('/invoices'));
  const { saving } = form;
  // Read from the draft rather than from the contact's query, so that a customer picked by hand
  // counts.
  const { customer } = form.fields;

  const save = async () => {
    // createInvoice takes the customer for granted and sends this id as `client_id`, so both must
    // be present before it is called.
    if (!customer?.id) {
      return showAlert('Contact required', 'Select a customer before saving.');
    }
    if (!cart.lines.length) {
      return showAlert('No items', 'Add at least one item before saving.');
    }
    // Declared out here because the first callback obtains the id and the second one needs it. It
    // stays undefined if the server returned none: id 41 leads to /invoices/41, no id to /sales.
    let id: number | undefined;
    const { saved } = await form.save(
      async (draft) => {
        // The lines on screen go along with the cart, because createInvoice compares them with the
        // cart's and refuses to send if they differ.
        id = await createInvoice(draft, cart.lines, cart);
      },
      () => setNext(id ? `/invoices/${id}` : '/sales'),
    );
    // The attempt may have failed because the items changed meanwhile. The message then asks the
    // user to check them, which needs the current lines on screen.
    if (!saved) cart.refetch(true);
  };

  // With a destination set, the form is gone at once, which leaves no button to send it again
  // before the route changes.
  if (next) return <Loading />;
  // The retry line needs a contact id from the route, no customer in the draft and a query that
  // has come to rest. Picking a customer by hand therefore hides it, even if the route's contact
  // failed to load.
  return (
    <Screen>
      <ScreenHeader title="New invoice" fallbackHref="/invoices" />
      <FormPage {...form.frame} saveLabel="Send invoice" disabled={cart.unsettled} onSave={save}>
        {!!contactId && !customer && !contact.waiting && !contact.refreshing && (
          <RetryLine
            message={contact.error ?? 'Contact not found'}
            onRetry={() => contact.refetch()}
          />
        )}
        <FormField label="Customer" withRows>
          {customer ? (
            <PickRow
              title={contactDisplayName(customer) || 'Unnamed'}
              subtitle={contactEmail(customer)}
              endIcon="swap-horizontal"
              disabled={saving}
              onPress={() => setPicking(true)}
            />
          ) : (
            <PickRow
              icon="person-add-outline"
              title={contact.waiting ? 'Loading the customer…' : 'Find a customer'}
              disabled={saving}
              onPress={() => setPicking(true)}
            />
          )}
        </FormField>
        <OrderField {...form.field('order')} />
        <CartItems cart={cart} />
        <Card>
          <FieldRow label="Subtotal" value={formatMoney(subtotalOf(cart.lines))} emphasize />
        </Card>
        <SelectField
          label="Invoice type"
          placeholder="Select invoice type…"
          options={INVOICE_TYPES.map(({ value, label }) => ({ id: value, label }))}
          {...form.field('invoiceType')}
        />
        <DocumentFields
          paymentType={form.field('paymentType')}
          cc={form.text('cc')}
          description={form.text('description')}
        />
      </FormPage>
      <ClientPicker
        visible={picking}
        onClose={() => setPicking(false)}
        onSelect={(chosen) => {
          setPicking(false);
          form.set('customer', chosen);
        }}
      />
    </Screen>
  );
}
