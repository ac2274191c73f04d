/** An order of the workshop's own domain. */
export type PedidoDominio = {
  id: number;
  domain: string;
  /** How far it has come: "included_pending", "checkout_pending", "paid", … "active". */
  status: string;
};

/** The confirmation of the e-mail address under which a domain is registered. */
export type VerificacionDominio = {
  status: 'DONE' | 'PENDING' | 'EXPIRED';
  email: string;
  /** Where a change of that address stands. Empty while there is none. */
  change_status?: 'pending' | 'review' | 'failed' | '' | null;
  /** The address that a change under way leads to. */
  pending_email?: string | null;
};

export type Availability = {
  available: boolean;
  /** As the server will register it. */
  domain: string;
  /** What an order refers to. */
  quote_id: string | number;
};

/** Who owns a domain, in the terms of those who register it. */
export type RegistrantContact = Partial<
  Record<
    | 'FirstName'
    | 'LastName'
    | 'Email'
    | 'PhoneNumber'
    | 'AddressLine1'
    | 'CountryCode'
    | 'State'
    | 'City'
    | 'ZipCode',
    string
  >
>;
