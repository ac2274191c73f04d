/*
 * Lets the user select workstations from the active ones that the server lists. The selection
 * itself belongs to the parent: a press passes a complete new list of ids up, and the rows follow
 * from `value`.
 */
import { use } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';

import type { Workstation } from '@/core/spaces/workstation';
import { SavingContext } from '@/core/ui/saving-context';
import { listOf } from '@/corvane/kit/data/list-of';
import { toggled } from '@/corvane/kit/data/toggled';
import { useQuery } from '@/corvane/kit/data/use-query';
import { colors } from '@/corvane/kit/theme/tokens';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { text } from '@/corvane/kit/ui/styles';

type Props = {
  /** Ids of the selected workstations. Inactive ones may be among them, and are kept. */
  value: number[];
  onChange: (workstations: number[]) => void;
};

/**
 * A field for selecting the workstations of a staff member. The first one selected is the main one.
 */
export function WorkstationsField({ value, onChange }: Props) {
  // The rows are disabled during a save, so the selection can't change while it is being sent.
  const saving = use(SavingContext);
  const places = useQuery('admin/workstations/active', undefined, listOf<Workstation>);
  const { data, waiting, error, refetch } = places;
  // The count covers all of `value`, including ids without a row. With 4 and 5 selected and only 5
  // active, it says 2 but one row is marked. Row ids are converted to numbers because `includes`
  // wouldn't match '5' with 5.
  return (
    <FormField label={`Workstations (${value.length} selected)`} withRows>
      {waiting && <ActivityIndicator color={colors.textMuted} aria-label="Loading workstations" />}
      {error !== null && <RetryLine message="Could not load workstations." onRetry={refetch} />}
      {data?.length === 0 && <Text style={text.muted}>No workstations available</Text>}
      <View>
        {data?.map((place) => (
          <PickRow
            key={place.id}
            title={place.company_name || `WS #${place.id}`}
            chosen={value.includes(Number(place.id))}
            disabled={saving}
            onPress={() => onChange(toggled(value, Number(place.id)))}
          />
        ))}
      </View>
    </FormField>
  );
}
