/*
 * Edits a company and, if it has one, its location, through two drafts that are saved separately.
 * Typing changes a draft, leaving a field asks for a save soon after, and choosing a status or
 * closing saves at once. The drafts belong to the caller, so closing this form doesn't discard
 * them. Failed saves appear as error lines, which the profile also shows while this form is
 * closed.
 */
import { StyleSheet, Text, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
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
  /** Whether the company has a location, whose address can then be edited. */
  hasSite: boolean;
  onClose: () => void;
};

/** The form to edit a company. It has no Save button: changes are saved automatically. */
export function EditForm({ form, hasSite, onClose }: Props) {
  const { company, site } = form;
  const { name, phone, status } = company.fields;

  // Choosing the current status again clears it: with "a" set, choosing "a" stores an empty
  // string, and choosing "b" stores "b".
  const chooseStatus = (chosen: string) => {
    company.set({ status: chosen === status ? '' : chosen });
    // A choice is complete with one tap and has no blur to trigger saving, so it is saved right
    // away.
    void company.save();
  };
  // Both drafts are saved here because the form may go away before a field's blur or a delayed
  // save has done its work. The saves aren't awaited: the form closes at once, and a failure is
  // reported through the draft's status.
  const close = () => {
    void company.save();
    void site.save();
    onClose();
  };
  // Gives a text field the props that tie it to one field of the location, and is spread into it
  // below. A null or missing value is shown as an empty string, which keeps the input controlled.
  const siteField = (field: 'street' | 'city' | 'state' | 'zipcode') => ({
    value: site.fields[field] ?? '',
    onChangeText: (typed: string) => site.set({ [field]: typed }),
    onBlur: site.saveSoon,
  });

  // The address fields appear only with a location, so typing here can't start a new one. Company
  // and location each have their own indicator, since one can be saving while the other has
  // failed.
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
        <UnsavedLines form={form} />
        <GoogleRefresh form={form} />
        <ChoiceField
          label="Status"
          options={COMPANY_STATUSES}
          value={status ?? ''}
          onChange={chooseStatus}
        />
        <TextField
          label="Company Name"
          kind="name"
          placeholder="Company name"
          value={name ?? ''}
          onChangeText={(typed) => company.set({ name: typed })}
          onBlur={company.saveSoon}
        />
        <TextField
          label="Phone"
          kind="phone"
          placeholder="Phone number"
          value={phone ?? ''}
          onChangeText={(typed) => company.set({ phone: typed })}
          onBlur={company.saveSoon}
        />
        {hasSite && (
          <>
            <TextField
              label="Street Address"
              kind="name"
              placeholder="Street address"
              {...siteField('street')}
            />
            <FieldPair>
              <TextField label="City" kind="name" placeholder="City" {...siteField('city')} />
              <TextField label="State" kind="name" placeholder="State" {...siteField('state')} />
            </FieldPair>
            <TextField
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

/** The errors of failed saves, each with a retry button. */
export function UnsavedLines({ form }: { form: CompanyForm }) {
  // The company and its location can fail independently, so there may be two lines, each retrying
  // only its own save. The index works as a key because the pair has a fixed order.
  return [form.company, form.site].map(
    ({ status, failure, save }, i) =>
      status === 'error' && (
        <RetryLine
          key={i}
          message={errorMessage(failure, 'Your change is not saved yet.')}
          onRetry={() => void save()}
        />
      ),
  );
}

/**
 * The automatic left margin pushes the close button to the far end of the row, and the negative
 * right margin moves it a little into the form's padding.
 */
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
