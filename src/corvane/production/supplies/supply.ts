import { plainAmount } from '@/core/format/typed-amount';

/** The fields that materials and vendors have in common. */
export type Supply = { id: number; status?: number | string | null };

/** A note or comment on a material or vendor. */
export type Written = {
  id?: number;
  author?: { name?: string | null } | null;
  description?: string | null;
  created_at?: string | null;
};

/** Describes how one type of record, materials or vendors, is listed, read and saved. */
export type SupplyKind<Row extends Supply> = {
  noun: 'material' | 'vendor';
  listPath: string;
  /** The path that a new record is posted to. */
  createPath: string;
  recordPath: (id: number) => string;
  /** Extracts the record from the response of `recordPath`. */
  select: (body: unknown) => Row;
  nameOf: (row: Row) => string | null | undefined;
  /**
   * The initial values of a new record's form. Must list every field: the server drops those that
   * aren't sent.
   */
  empty: Fields;
  /** The form fields that hold an amount. What the user types there is sent as a plain number. */
  amounts?: string[];
};

export type Fields = Record<string, string>;

export const fieldsOf = <Row extends Supply>({ empty }: SupplyKind<Row>, row: Row): Fields => {
  const stored = row as Record<string, unknown>;
  return Object.fromEntries(
    Object.entries(empty).map(([name, absent]) => [name, String(stored[name] ?? absent)]),
  );
};

/** Converts a form's fields for the request: amounts are sent as plain numbers such as "1250.5". */
export function sentFields(
  { amounts = [] }: Pick<SupplyKind<never>, 'amounts'>,
  fields: Fields,
): Fields {
  const plain = amounts.map((name) => [name, plainAmount(fields[name] ?? '')]);
  // A text that is no number, such as "2 rolls", is sent as typed.
  return {
    ...fields,
    ...Object.fromEntries(plain.filter(([, text]) => !Number.isNaN(Number(text)))),
  };
}

export const statusText = ({ status }: Partial<Supply>): 'Active' | 'Inactive' =>
  String(status) === '1' ? 'Active' : 'Inactive';

export const STATUS_FILTERS = [
  { key: '', label: 'All Status' },
  { key: '1', label: 'Active' },
  { key: '0', label: 'Inactive' },
];

/** Whether a record has the status `key`. An empty key matches every record. */
export const hasStatus = ({ status }: Supply, key: string): boolean =>
  !key || String(status) === key;
