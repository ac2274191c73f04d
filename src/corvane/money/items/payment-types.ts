/** The payment types of an estimate or a new invoice. The label is also the value sent to the server. */
export const PAYMENT_TYPES = ['Cash', 'Check', 'Credit Card', 'Wire Transfer', 'Financing'];

export const INVOICE_TYPES = ['Security Deposit', 'Final Payment'].map((name) => ({
  value: name,
  label: name,
}));
