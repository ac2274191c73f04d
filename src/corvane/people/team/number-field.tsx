import { formatPhoneDisplay } from '@/corvane/kit/format/phone-numbers';
import { SelectField } from '@/corvane/kit/ui/forms/select-field';
import type { CompanyNumber } from '@/corvane/live/phone/company-numbers-provider';

import { isHeldBy } from './api';
import { useNumbersFor } from './use-team';

type Props = {
  personId: number;
  /** Null for no number. Undefined while nobody chose: they keep what they have. */
  value: number | null | undefined;
  onChange: (numberId: number | null) => void;
};

const NONE = 0;

export function NumberField({ personId, value, onChange }: Props) {
  const { data, waiting, error, refetch } = useNumbersFor(personId);
  const held = data?.find(isHeldBy(personId))?.id;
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
      value={(value === undefined ? held : value) ?? NONE}
      onChange={(id) => onChange(id === NONE ? null : id)}
    />
  );
}

const titleOf = ({ id, phone_number }: CompanyNumber) =>
  formatPhoneDisplay(phone_number) || `#${id}`;
