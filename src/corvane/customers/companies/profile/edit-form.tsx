import { StyleSheet, Text, View, type TextInputProps } from 'react-native';

import { apiError } from '@/core/api/errors';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { ChoiceField } from '@/corvane/kit/ui/forms/choice-field';
import { FieldPair } from '@/corvane/kit/ui/forms/field-pair';
import { SaveIndicator } from '@/corvane/kit/ui/forms/save-indicator';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RetryLine } from '@/corvane/kit/ui/retry-line';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { text } from '@/corvane/kit/ui/styles';
import { COMPANY_STATUSES } from '@/corvane/records/companies/company';

import { GoogleRefresh } from './google-refresh';
import type { CompanyForm } from './use-company-form';

type Props = {
  form: CompanyForm;
  /** Whether there is a place whose address can be corrected. */
  hasSite: boolean;
  onClose: () => void;
};

/** Corrects a company where it stands. There is nothing to press: what was changed is saved. */
export function EditForm({ form: { company, site }, hasSite, onClose }: Props) {
  const { name = '', phone = '', status = '' } = company.fields;

  const chooseStatus = (chosen: string) => {
    company.set({ status: chosen === status ? '' : chosen });
    void company.save();
  };
  const close = () => {
    void company.save();
    void site.save();
    onClose();
  };
  const siteField = (field: keyof typeof site.fields) => ({
    value: site.fields[field],
    onChangeText: (typed: string) => site.set({ [field]: typed }),
    onBlur: site.saveSoon,
  });

  return (
    <PaddedContext value={true}>
      <View style={styles.form}>
        <View style={styles.top}>
          <Text style={text.heading} role="heading">
            Edit Company
          </Text>
          <SaveIndicator status={company.status} />
          <SaveIndicator status={site.status} />
          <View style={styles.close}>
            <IconButton icon="close" label="Close" onPress={close} />
          </View>
        </View>
        <UnsavedLines form={{ company, site }} />
        <GoogleRefresh form={{ company, site }} />
        <ChoiceField
          label="Status"
          options={COMPANY_STATUSES}
          value={status}
          onChange={chooseStatus}
        />
        <EditField
          label="Company Name"
          placeholder="Company name"
          value={name}
          onChangeText={(typed) => company.set({ name: typed })}
          onBlur={company.saveSoon}
        />
        <EditField
          label="Phone"
          placeholder="Phone number"
          keyboardType="phone-pad"
          value={phone}
          onChangeText={(typed) => company.set({ phone: typed })}
          onBlur={company.saveSoon}
        />
        {hasSite && (
          <>
            <EditField
              label="Street Address"
              placeholder="Street address"
              {...siteField('street')}
            />
            <FieldPair>
              <EditField label="City" placeholder="City" {...siteField('city')} />
              <EditField label="State" placeholder="State" {...siteField('state')} />
            </FieldPair>
            <EditField
              label="Zipcode"
              placeholder="Zipcode"
              keyboardType="number-pad"
              {...siteField('zipcode')}
            />
          </>
        )}
      </View>
    </PaddedContext>
  );
}

type FieldProps = Pick<
  TextInputProps,
  'value' | 'onChangeText' | 'onBlur' | 'placeholder' | 'keyboardType'
> & { label: string };

const EditField = (props: FieldProps) => (
  <TextField autoCapitalize="words" autoCorrect={false} {...props} />
);

/** Why a change isn't saved, and the way to try it once more. */
export function UnsavedLines({ form }: { form: CompanyForm }) {
  return [form.company, form.site].map(
    ({ status, failure, save }, i) =>
      status === 'error' && (
        <RetryLine
          key={i}
          message={apiError(failure, 'Your change is not saved yet.')}
          onRetry={() => void save()}
        />
      ),
  );
}

const styles = StyleSheet.create({
  form: {
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.sm,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, marginBottom: spacing.sm },
  close: { marginLeft: 'auto', marginRight: -spacing.sm },
});
