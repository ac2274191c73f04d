/** One of the user's spaces: the community, their own workshop or a business. */
export type Workstation = {
  id: number;
  company_name?: string | null;
  logo_url?: string | null;
};

/** Whether a space is the community, which is named after the app. */
export function esComunidad({ company_name }: Workstation): boolean {
  return String(company_name).trim().toLowerCase() === 'velmora';
}
