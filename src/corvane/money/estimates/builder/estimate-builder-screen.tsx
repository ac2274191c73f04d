/*
 * Opens the estimate builder for the route: an `id` loads that stored estimate, and otherwise a
 * new one starts, for the route's `contactId` if there is one. Both ways end in `Builder`, whose
 * hook holds the form draft, the cart and the save action. Until a new estimate has a company, a
 * prompt stands in place of the form. The pickers write their choices into the draft, and the
 * parties derived from it decide what is shown next.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { Loading } from '@/corvane/kit/ui/state-views';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { CompanyPicker } from '@/corvane/records/companies/company-picker';
import { contactPath, selectContact } from '@/corvane/records/contacts/contact-record';

import { estimateIn, estimatePath } from '../estimates-api';
import { BuilderForm } from './builder-form';
import { CompanyContactPicker } from './company-contact-picker';
import { useEstimateBuilder, type Begun } from './use-estimate-builder';

export function EstimateBuilderScreen() {
  const texts = useRouteTexts();
  const id = useRouteId();
  const contactId = useRouteId('contactId');
  // The route has an `id` text, but it gives no usable id. Without this check such a route would
  // fall through to the new estimate below.
  if (texts.id && !id) {
    return <NotFound title="Estimate" message="Estimate not found" fallbackHref="/estimates" />;
  }
  // The keys remount the child when the route moves to another estimate or contact. The builder
  // sets up its state on mounting, so that state would otherwise carry over to the next record.
  return (
    <Screen>
      <ScreenHeader
        title={id ? `Edit estimate #${id}` : 'New estimate'}
        fallbackHref="/estimates"
      />
      {id ? <EditedEstimate key={id} id={id} /> : <NewEstimate key={contactId} id={contactId} />}
    </Screen>
  );
}

function EditedEstimate({ id }: { id: number }) {
  // `Builder` is rendered only from the loaded estimate, because its hook takes the form's
  // starting values from it.
  const query = useQuery(estimatePath(id), undefined, estimateIn, whyNotLoaded);
  return (
    <RecordView query={query} loading="Loading estimate…" missing="Estimate not found">
      {(estimate) => <Builder estimate={estimate} />}
    </RecordView>
  );
}

const whyNotLoaded = (failure: unknown) => errorMessage(failure, 'Failed to load the estimate.');

/** Opens a new estimate for the contact with this `id`, or for one whom the user then chooses. */
function NewEstimate({ id }: { id?: number }) {
  // The hook has to run before the early return, since hooks must be called in the same order on
  // every render. Without a contact id its path is null.
  const client = useQuery(id ? contactPath(id) : null, undefined, selectContact);
  if (!id) return <Builder client={null} />;
  return (
    <RecordView query={client} loading="Loading estimate…" missing="Contact not found">
      {(contact) => <Builder client={contact} />}
    </RecordView>
  );
}

function Builder(begun: Begun) {
  const isNew = !begun.estimate;
  const builder = useEstimateBuilder(begun);
  const { form, parties } = builder;
  // A new estimate without a company opens the company picker by itself, but only once.
  const [picker, setPicker] = useState<'company' | 'contact' | 'none'>();
  // `picker` stays undefined until something sets it, so the default applies: a new estimate
  // without a company gives 'company'. Closing sets 'none', which `??` keeps, so the picker stays
  // shut until the button in `Gate` sets 'company' again.
  const open = picker ?? (isNew && !parties.company ? 'company' : 'none');
  const close = () => setPicker('none');

  // After a save the hook navigates away. Until then this replaces the form, so it can't be edited
  // or saved a second time.
  if (builder.saved) return <Loading label="Loading estimate…" />;
  // The pickers sit outside the condition, so they work both with the prompt and with the form.
  // Choosing a company resets `location_id`, which belonged to the previous one, and `partiesOf`
  // then falls back to a location of the new company.
  return (
    <>
      {isNew && !parties.company ? (
        <Gate onSearch={() => setPicker('company')} />
      ) : (
        <BuilderForm builder={builder} isNew={isNew} onPick={setPicker} />
      )}
      <CompanyPicker
        visible={open === 'company'}
        onClose={close}
        onSelect={({ id, name }) =>
          form.change({
            company: { id, name },
            location_id: null,
            // Switching to another company clears the contact. Choosing one for the first time doesn't.
            ...(parties.company && { contact: null }),
          })
        }
      />
      <CompanyContactPicker
        visible={open === 'contact'}
        companyId={parties.company?.id ?? null}
        onClose={close}
        onSelect={(contact) => form.change({ contact })}
      />
    </>
  );
}

const Gate = ({ onSearch }: { onSearch: () => void }) => (
  <View style={uiStyles.centred}>
    <Icon name="business-outline" size={44} color={colors.textMuted} />
    <Text style={[text.heading, styles.centred]}>Start by choosing a company</Text>
    <Text style={uiStyles.centredText}>
      Every estimate is made for a company. Search your CRM or Google, or add one.
    </Text>
    <Button title="Search for a company" icon="search" style={styles.search} onPress={onSearch} />
  </View>
);

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  search: { marginTop: spacing.sm },
});
