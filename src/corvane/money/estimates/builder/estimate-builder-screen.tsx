import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { Loading } from '@/corvane/kit/ui/state-views';
import { text, uiStyles } from '@/corvane/kit/ui/styles';
import { CompanyPicker } from '@/corvane/records/companies/company-picker';

import { BuilderForm } from './builder-form';
import { CompanyContactPicker } from './company-contact-picker';
import { useEstimateBuilder, type Begun } from './use-estimate-builder';

export function EstimateBuilderScreen() {
  const texts = useRouteTexts();
  const id = useRouteId();
  const contactId = useRouteId('contactId');
  if (texts.id && !id) {
    return <NotFound title="Estimate" message="Estimate not found" fallbackHref="/estimates" />;
  }
  return id ? <Builder key={id} id={id} /> : <Builder key="new" contactId={contactId} />;
}

function Builder(begun: Begun) {
  const isNew = !begun.id;
  const builder = useEstimateBuilder(begun);
  const { form, parties, loading } = builder;
  // Until somebody opens or closes one, a new estimate without a company asks for it.
  const [picker, setPicker] = useState<'company' | 'contact' | 'none'>();
  const open = picker ?? (isNew && !parties.company ? 'company' : 'none');
  const close = () => setPicker('none');

  return (
    <Screen>
      <ScreenHeader title={form.frame.title} fallbackHref="/estimates" />
      {loading ? (
        <Loading label="Loading estimate…" />
      ) : (
        <>
          {isNew && !parties.company ? (
            <Gate onSearch={() => setPicker('company')} />
          ) : (
            <BuilderForm builder={builder} isNew={isNew} onPick={setPicker} />
          )}
          <CompanyPicker
            visible={open === 'company'}
            onClose={close}
            onSelect={(company) => form.change({ company, contact: null })}
          />
          <CompanyContactPicker
            visible={open === 'contact'}
            companyId={parties.company?.id ?? null}
            onClose={close}
            onSelect={(contact) => form.change({ contact })}
          />
        </>
      )}
    </Screen>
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
