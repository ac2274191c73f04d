/*
 * Lists a lead's contacts as cards and starts the lookup that finds more. The empty state and the
 * filled list use the same `lookUp`, which hands the API call to the lead's `people` job. That
 * job's `busy` and `error` then drive the button and the banner.
 */
import { StyleSheet, View } from 'react-native';

import { counted } from '@/corvane/kit/format/words';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Empty } from '@/corvane/kit/ui/state-views';

import { Banner } from '../banner';
import { prospectingApi } from '../prospecting-api';
import { useLeadJob } from '../use-lead-job';
import { LeadContactCard } from './lead-contact-card';
import { TabHead } from './tab-head';
import type { LeadTabProps } from './tab-props';

/** The people at a restaurant who were found online, with a button to search again. */
export function Contacts({ lead }: LeadTabProps) {
  const { busy, error, run } = useLeadJob(lead, 'people', 'Apollo enrichment failed');
  // A lead without a contact list is treated like one with an empty list, so the check on `length`
  // below covers both.
  const contacts = lead.contacts ?? [];
  const lookUp = () => run(() => prospectingApi.enrichApollo(lead));
  // Built before the branch because both layouts show it. Without an error it is `false`, which
  // React renders as nothing.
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
          onPress={lookUp}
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
          onPress={lookUp}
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
