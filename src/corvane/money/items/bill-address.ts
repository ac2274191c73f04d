import { fieldsOf, textOf } from '@/core/api/answers';

/** A document's billing address, which determines its sales tax. */
export type BillAddr = { line1: string; city: string; state: string; zip: string };

/** The billing address of a company location. Each field is looked up under all names the server uses for it. */
export function locationToBillAddr(location: object | null | undefined): BillAddr | null {
  if (!location) return null;
  const fields = fieldsOf(location);
  const first = (...names: string[]) =>
    names.map((name) => textOf(fields[name]).trim()).find(Boolean) ?? '';
  const state = first('state', 'state_code', 'region');
  return {
    line1: first('street', 'address', 'address_one', 'line1', 'formatted_address'),
    city: first('city', 'town'),
    state: state.length < 2 ? state : state.slice(0, 2).toUpperCase(),
    zip: first('zip', 'zipcode', 'zip_code', 'postal_code', 'postcode'),
  };
}
