/*
 * Shows one workstation, chosen by the id in the route, with its contact details. The outer
 * component settles the id, the middle one loads the record and holds the edit state, and the
 * innermost one only displays a loaded record. Super admins also get a button that opens the edit
 * form over the same record.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { useRouteId } from '@/core/navigation/route-params';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { joined } from '@/corvane/kit/format/words';
import { Icon } from '@/corvane/kit/icons/icon';
import { openMail, openWeb } from '@/corvane/kit/navigation/open-outside';
import { useIsSuperAdmin } from '@/corvane/kit/session/roles';
import { colors, radius, spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { InfoRow } from '@/corvane/kit/ui/info-row';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { text } from '@/corvane/kit/ui/styles';
import { usePhoneCall } from '@/corvane/live/phone/use-phone-call';

import { fetchWorkstation } from './api';
import { WorkstationForm } from './workstation-form';
import { wsName, type WorkstationRecord } from './workstation-record';

const TITLE = 'Workstation';
const MISSING = 'Workstation not found.';

export function WorkstationDetailScreen() {
  const id = useRouteId();
  // Without a usable id the screen stops here, so no request is sent for it.
  if (!id) return <NotFound title={TITLE} message={MISSING} fallbackHref="/workstations" />;
  // The key remounts the detail when the id changes, so an edit form left open for one workstation
  // doesn't carry over to the next.
  return <WorkstationDetail key={id} id={id} />;
}

function WorkstationDetail({ id }: { id: number }) {
  // Controls only whether the edit button is shown.
  const mayEdit = useIsSuperAdmin();
  const query = useFetched(
    ['workstation', id],
    () => fetchWorkstation(id),
    'Could not load workstation.',
  );
  // The form is mounted only while this is true, so each opening starts a new form instance from
  // the record then loaded.
  const [editing, setEditing] = useState(false);
  // Empty while loading and null when the response has no record. Both hide the edit button and
  // keep the form closed, so the form can rely on having a record.
  const place = query.data;
  return (
    <Screen>
      <ScreenHeader
        title={TITLE}
        fallbackHref="/workstations"
        right={
          mayEdit &&
          place && (
            <IconButton
              atEdge
              icon="create-outline"
              label="Edit workstation"
              onPress={() => setEditing(true)}
            />
          )
        }
      />
      <RecordView query={query} loading="Loading workstation…" missing={MISSING}>
        {(loaded) => <WorkstationFacts place={loaded} />}
      </RecordView>
      {editing && place && (
        <WorkstationForm workstation={place} onClose={() => setEditing(false)} />
      )}
    </Screen>
  );
}

/**
 * Runs only with a loaded record, but nearly every field of it may still be null. The type is
 * checked before rendering, while the other values go to the rows as they are.
 */
function WorkstationFacts({ place }: { place: WorkstationRecord }) {
  const call = usePhoneCall();
  const { workstation_type, company_phone, company_email, timezone, website } = place;
  const { address_one, city, state, zip_code } = place;
  // Used for the heading and also passed along with the phone number when a call is started. A
  // record with neither name shows as "Workstation #7" for id 7.
  const name = wsName(place);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.head}>
        <View style={styles.tile}>
          <Icon name="business-outline" size={28} color={colors.text} />
        </View>
        <Text style={[text.title, styles.centred]}>{name}</Text>
        {!!workstation_type && <Text style={[text.detail, styles.type]}>{workstation_type}</Text>}
      </View>
      <Card>
        <InfoRow
          icon="call-outline"
          label="Phone"
          value={company_phone}
          onPress={() => void call(company_phone, name)}
        />
        <InfoRow
          icon="mail-outline"
          label="Email"
          value={company_email}
          onPress={() => void openMail(company_email!)}
        />
        <InfoRow
          icon="location-outline"
          label="Address"
          value={joined([address_one, city, state, zip_code])}
        />
        <InfoRow icon="time-outline" label="Timezone" value={timezone} />
        <InfoRow
          icon="globe-outline"
          label="Website"
          value={website}
          onPress={() => void openWeb(website!)}
        />
      </Card>
    </ScrollView>
  );
}

/**
 * The bottom padding keeps the last row clear of the tab bar. `capitalize` changes only the
 * display, so "store" reads "Store" while the record stays as it was.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: tabBarSpace },
  head: { alignItems: 'center', gap: spacing.sm, padding: spacing.lg },
  tile: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: colors.surface3,
  },
  centred: { textAlign: 'center' },
  type: { textTransform: 'capitalize' },
});
