/*
 * Loads the business profile and shows it as cards of labelled rows, without a screen or header of
 * its own. `ReadingView` gets the reading together with its loading and failure texts, and the
 * loaded profile goes through `businessFacts`.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { useReading } from '@/corvane/kit/data/use-reading';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Card, FieldRow } from '@/corvane/kit/ui/card';

import { fetchBusinessProfile } from './api';
import { businessFacts } from './business-facts';
import { ReadingView } from './reading-view';

export function BusinessProfileSection() {
  return (
    <ReadingView
      reading={useReading('business profile', fetchBusinessProfile)}
      loading="Loading business profile…"
      failure="Could not load Business Profile."
    >
      {(profile) => (
        <ScrollView contentContainerStyle={styles.page}>
          {businessFacts(profile).map(({ title, facts }) => (
            <Card key={title} title={title}>
              {facts.map(([label, value]) => (
                <FieldRow key={label} label={label} value={value || '—'} />
              ))}
            </Card>
          ))}
        </ScrollView>
      )}
    </ReadingView>
  );
}

/**
 * The padding is on the scrolled content, not on the scroll view, so the space below the last card
 * scrolls with it.
 */
const styles = StyleSheet.create({
  page: { paddingTop: spacing.sm, paddingBottom: spacing.xxl },
});
