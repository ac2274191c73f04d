/*
 * Offers the assignable company phone numbers in a select, with an entry for none at the top. The
 * select works with numeric ids, so null becomes `NONE` on the way in and null again on the way
 * out.
 */
import type { Query } from '@/corvane/kit/data/use-query';
import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import type { CompanyNumber } from '@/corvane/live/phone/api';

type Props = {
  /** The company phone numbers that the staff member has or could be assigned. */
  numbers: Query<CompanyNumber[]>;
  /** The assigned number's id. Null for none, undefined until it has loaded. */
  value: number | null | undefined;
  onChange: (numberId: number | null) => void;
};

/**
 * Works as long as no company number has the id 0, as that one would be reported as null.
 */
const NONE = 0;

export function NumberField({
  numbers: { data, waiting, error, refetch },
  value,
  onChange,
}: Props) {
  // Ids are made numeric so that they can equal `value`: the text `12` would not match 12.
  const numbers = (data ?? []).map((number) => ({ id: Number(number.id), label: titleOf(number) }));
  return (
    <SelectField
      label="Company Phone Number"
      placeholder={waiting ? 'Loading…' : 'No company number'}
      hint={
        data?.length === 0
          ? 'No assignable numbers for this user’s workstation.'
          : 'Assigns a company phone number to this user.'
      }
      options={data ? [{ id: NONE, label: 'No company number' }, ...numbers] : []}
      loading={waiting}
      error={error}
      onRetry={() => refetch()}
      value={value ?? NONE}
      onChange={(id) => onChange(id === NONE ? null : id)}
    />
  );
}

/**
 * Falls back to the id, such as `#12`, if the formatted number is empty.
 */
const titleOf = ({ id, phone_number }: CompanyNumber) =>
  formatPhoneDisplay(phone_number) || `#${id}`;
