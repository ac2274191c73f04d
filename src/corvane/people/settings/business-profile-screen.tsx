/*
 * Shows the business profile as one card per section, either as a full screen or as a part without
 * a header. The section fetches the profile, `businessFacts` turns it into labelled values, and
 * each value becomes a row.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { useFetched } from '@/corvane/kit/data/use-fetched';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { usePageEnd } from '@/corvane/kit/ui/use-page-end';

import { fetchBusinessProfile } from './api';
import { businessFacts } from './business-facts';
import { needed } from './needed';

export function BusinessProfileScreen() {
  return (
    <Screen>
      <ScreenHeader title="Business Profile" fallbackHref="/settings" />
      <BusinessProfileSection />
    </Screen>
  );
}

export function BusinessProfileSection() {
  const end = usePageEnd();
  // The fetch resolves to null when the response holds no profile, so its promise goes through
  // `needed` before the query gets it. The render function below uses the profile without a null
  // check.
  const query = useFetched(
    ['business profile'],
    () => needed(fetchBusinessProfile()),
    'Could not load Business Profile.',
  );
  // A missing value is shown as a dash. The `||` matters here: `??` would let the empty strings
  // from joined parts through and leave the row blank.
  return (
    <RecordView query={query} loading="Loading business profile…">
      {(profile) => (
        <ScrollView contentContainerStyle={[styles.page, { paddingBottom: end }]}>
          {businessFacts(profile).map(({ title, facts }) => (
            <Card key={title} title={title}>
              {facts.map(([label, value]) => (
                <FieldRow key={label} label={label} value={value || '—'} />
              ))}
            </Card>
          ))}
        </ScrollView>
      )}
    </RecordView>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: spacing.sm },
});
