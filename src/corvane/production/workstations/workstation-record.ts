/** The full record of one of the firm's stores or factories. */
export type WorkstationRecord = {
  id: number;
  company_name?: string | null;
  name?: string | null;
  /** "store" or "factory". */
  workstation_type?: string | null;
  company_phone?: string | null;
  company_email?: string | null;
  address_one?: string | null;
  address_two?: string | null;
  city?: string | null;
  state?: string | null;
  zip_code?: string | null;
  website?: string | null;
  timezone?: string | null;
  /** The status: "1" is active, "2" is inactive. */
  status?: string | number | null;
};

/** A workstation's name. An empty company name was entered on purpose, so `name` doesn't replace it. */
export const wsName = ({ company_name, name, id }: WorkstationRecord): string =>
  company_name ?? name ?? `Workstation #${id}`;
