/*
 * Puts two contact buttons in the footer of the shared company card. What the card shows comes
 * from the form's current fields, so unsaved edits appear in it. A press passes the function
 * `form.readReach` on rather than a number, so the name and phone are settled only when that
 * function is called, not when the card is drawn.
 */
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import type { CompanyLocation } from '@/corvane/records/companies/company';
import { CompanyCard } from '@/corvane/records/companies/company-card';
import { useReach } from '@/corvane/records/contacts/use-reach';

import type { CompanyForm } from './use-company-form';

type Props = { form: CompanyForm; site: CompanyLocation | null; onEdit: () => void };

/** The company's card, with Call and Text buttons. */
export function HeroHeader({ form, site, onEdit }: Props) {
  const reach = useReach();
  // The same fields decide whether the footer exists: a null or empty phone removes both buttons.
  const company = form.company.fields;
  return (
    <CompanyCard
      company={company}
      location={site}
      onEdit={onEdit}
      footer={
        company.phone ? (
          <View style={styles.ways}>
            <Button
              title="Call"
              icon="call"
              kind="secondary"
              style={styles.way}
              onPress={() => reach.call(form.readReach)}
            />
            <Button
              title="Text"
              icon="chatbubble-ellipses"
              kind="secondary"
              style={styles.way}
              onPress={() => reach.write(form.readReach)}
            />
          </View>
        ) : null
      }
    />
  );
}

/**
 * Both buttons have `flex: 1`, so they share the row's width equally.
 */
const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: spacing.sm },
  way: { flex: 1, minHeight: 44 },
});
