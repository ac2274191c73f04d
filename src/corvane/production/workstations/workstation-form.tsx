import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { spacing } from '@/corvane/kit/theme/tokens';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { SectionTitle } from '@/corvane/kit/ui/section-title';
import type { WorkstationRecord } from '@/corvane/records/workstations/workstation-record';

import { updateWorkstation } from './api';
import { useRereadWorkstations } from './use-workstations';
import { bodyOf, missingIn, valuesOf } from './workstation-values';

type Props = { workstation: WorkstationRecord; onClose: () => void };

/** Corrects what is known of a store or a factory. Mount it when it opens. */
export function WorkstationForm({ workstation, onClose }: Props) {
  const form = useFormDraft({
    place: `workstation ${workstation.id}`,
    title: 'Edit Workstation',
    start: valuesOf(workstation),
    whyNot: (failure) => errorMessage(failure, 'Failed to save workstation'),
    onClose,
  });
  const reread = useRereadWorkstations();
  const [missing, setMissing] = useState<string | null>(null);

  const save = async () => {
    const why = missingIn(form.fields);
    setMissing(why);
    if (why) return;
    await form.save((values) => updateWorkstation(workstation.id, bodyOf(values)));
    reread();
  };

  return (
    <FormSheet {...form.frame} error={missing ?? form.frame.error} withCancel onSave={save}>
      <TextField
        label="Company Name"
        required
        placeholder="Company name"
        autoCapitalize="words"
        autoCorrect={false}
        {...form.text('company_name')}
      />
      <TextField
        label="Company Email"
        required
        placeholder="store@example.com"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        {...form.text('company_email')}
      />
      <TextField
        label="Company Phone"
        placeholder="Phone number"
        keyboardType="phone-pad"
        {...form.text('company_phone')}
      />
      <View style={styles.section}>
        <SectionTitle>Address</SectionTitle>
      </View>
      <TextField
        label="Street"
        placeholder="Street address"
        autoCapitalize="words"
        autoCorrect={false}
        {...form.text('address_one')}
      />
      <TextField
        label="Suite / Unit"
        placeholder="Suite, unit, etc."
        autoCapitalize="words"
        autoCorrect={false}
        {...form.text('address_two')}
      />
      <FieldPair>
        <TextField
          label="City"
          placeholder="City"
          autoCapitalize="words"
          autoCorrect={false}
          {...form.text('city')}
        />
        <TextField
          label="State"
          placeholder="State"
          autoCapitalize="words"
          autoCorrect={false}
          {...form.text('state')}
        />
      </FieldPair>
      <TextField
        label="Zip Code"
        placeholder="Zip code"
        keyboardType="number-pad"
        {...form.text('zip_code')}
      />
      <View style={styles.section}>
        <SectionTitle>Other</SectionTitle>
      </View>
      <TextField
        label="Website"
        placeholder="https://www.example.com"
        autoCapitalize="none"
        autoCorrect={false}
        {...form.text('website')}
      />
      <TextField
        label="Timezone"
        placeholder="America/Phoenix"
        autoCapitalize="none"
        autoCorrect={false}
        {...form.text('timezone')}
      />
      <ChoiceField
        label="Status"
        options={['Active', 'Inactive']}
        value={form.fields.status === '1' ? 'Active' : 'Inactive'}
        onChange={(status) => form.set('status', status === 'Active' ? '1' : '2')}
      />
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: spacing.md },
});
