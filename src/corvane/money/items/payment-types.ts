/** How an estimate or a new invoice is to be paid. The text is what is sent. */
export const PAYMENT_TYPES = ['Cash', 'Check', 'Credit Card', 'Wire Transfer', 'Financing'];

export const INVOICE_TYPES = ['Security Deposit', 'Final Payment'].map((name) => ({
  value: name,
  label: name,
}));
