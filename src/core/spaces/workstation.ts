/** One of the spaces a person works in: the community, the own workshop or a business. */
export type Workstation = {
  id: number;
  company_name?: string | null;
  logo_url?: string | null;
};

/** The community is the space that bears the product's own name. */
export function esComunidad({ company_name }: Workstation): boolean {
  return String(company_name).trim().toLowerCase() === 'velmora';
}
