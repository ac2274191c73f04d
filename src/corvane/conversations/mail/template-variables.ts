export const TEMPLATE_VARIABLES = [
  'client_name',
  'client_email',
  'order_number',
  'order_total',
  'company_name',
  'company_phone',
  'company_email',
  'current_year',
];

/** The names of the placeholders in a mail template's body. */
export const usedVariables = (body: string): Set<string> =>
  new Set([...body.matchAll(/\{\{\s*([A-Za-z_]\w*)\s*\}\}/g)].map(([, name]) => name!));
