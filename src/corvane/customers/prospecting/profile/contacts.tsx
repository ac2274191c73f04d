import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { counted } from '@/corvane/kit/format/words';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Empty } from '@/corvane/kit/ui/state-views';

import { Banner } from '../banner';
import { prospectingApi } from '../prospecting-api';
import { LeadContactCard } from './lead-contact-card';
import { TabHead } from './tab-head';
import type { LeadTabProps } from './tab-props';

/** Who works there, as far as that can be found online. */
export function Contacts({ lead }: LeadTabProps) {
  const { busy, run } = useOneAtATime();
  const [error, setError] = useState<string | null>(null);
  const contacts = lead.contacts ?? [];
  const lookUp = async () => {
    setError(null);
    try {
      await prospectingApi.enrichApollo(lead);
    } catch (reason) {
      setError(errorMessage(reason, 'Apollo enrichment failed.'));
    }
  };
  const banner = error !== null && <Banner kind="error" message={error} />;

  if (!contacts.length) {
    return (
      <View style={styles.none}>
        <Empty icon="people-outline" label="No contacts yet for this lead." />
        <Button
          title="Find contacts via Apollo"
          icon="people-outline"
          busy={busy}
          style={styles.find}
          onPress={() => void run(lookUp)}
        />
        {banner}
      </View>
    );
  }
  return (
    <>
      <TabHead message={counted(contacts.length, 'contact')}>
        <Button
          title="Refresh"
          icon="refresh-outline"
          kind="secondary"
          compact
          busy={busy}
          onPress={() => void run(lookUp)}
        />
      </TabHead>
      {banner}
      {contacts.map((contact) => (
        <LeadContactCard key={contact.id} contact={contact} />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  none: { paddingTop: spacing.xl },
  find: { alignSelf: 'center', marginBottom: spacing.lg },
});
