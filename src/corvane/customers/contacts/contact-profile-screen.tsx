/*
 * Shows one contact in tabs and lets the user take it or give it back. The route supplies the id
 * and the first tab, a query loads the contact, and the menu of the top bar starts a change of
 * assignment. Such a change closes the menu, runs as a job and ends in a banner if it succeeded.
 * The menu and the top bar lie outside the record view, so they are also there while the contact
 * loads.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { changeRecord } from '@/core/api/change-record';
import { showAlert } from '@/core/device/dialogs';
import { useRouteId, useRouteTexts } from '@/core/navigation/route-params';
import { personIdOf } from '@/core/session/person';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useGoBack } from '@/corvane/kit/navigation/use-go-back';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { colors } from '@/corvane/kit/theme/tokens';
import {
  GlassCircleButton,
  GlassTopBar,
  useGlassTopBarHeight,
} from '@/corvane/kit/ui/glass-top-bar';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordTabs, useRecordTab } from '@/corvane/kit/ui/record-tabs';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { contactName } from '@/corvane/records/contacts/contact-name';
import {
  contactPath,
  contactRecord,
  selectContact,
} from '@/corvane/records/contacts/contact-record';
import { StatusBanner } from '@/corvane/records/files/status-banner';
import { useBanner } from '@/corvane/records/files/use-banner';

import { ContactActions } from './contact-actions';
import { CONTACT_TABS } from './tabs/contact-tabs';

/**
 * Settles the id before anything is loaded, so the hooks of `ContactProfile` can rely on having
 * one.
 */
export function ContactProfileScreen() {
  // The id is also the `key` below: another contact mounts a fresh profile, and an open menu or a
  // chosen tab doesn't carry over.
  const id = useRouteId();
  if (!id) return <NotFound title="Contact" message="Contact not found" fallbackHref="/contacts" />;
  return <ContactProfile key={id} id={id} />;
}

/**
 * Shared by a failed request and by a missing user id, so both read the same to the user.
 */
const NOT_ASSIGNED = 'Could not update';
const WHY_NOT = 'The contact assignment could not be changed. Try again.';

function ContactProfile({ id }: { id: number }) {
  const goBack = useGoBack('/');
  // The top bar is rendered after the content, and this padding keeps the content from starting
  // beneath it.
  const paddingTop = useGlassTopBarHeight();
  const router = useRouter();
  // Null if no person id is known for the signed-in user, which `take` has to check.
  const me = personIdOf(useAuth().user);
  const query = useQuery(contactPath(id), undefined, selectContact);
  // The tab named in the route is the starting point; later choices go through `setTab`.
  const [tab, setTab] = useRecordTab(CONTACT_TABS, useRouteTexts().tab);
  const [choosing, setChoosing] = useState(false);
  const { banner, setBanner } = useBanner();
  // The title falls back to "Contact" while the data is still null.
  const { run } = useJobs(`contact ${id}`, contactName(query.data ?? {}, 'Contact'));

  // Serves both directions: a person's id assigns the contact, null returns it to the pool. `said`
  // is the banner's text on success.
  const assignTo = async (holder: number | string | null, said: string) => {
    // Closes the menu before the request starts, so it can't be pressed again while the job runs.
    setChoosing(false);
    const holds = { project_manager_person_id: holder };
    // The loaded contact is passed as the known state. It can't be null here, since the menu's
    // rows are disabled until there is a contact.
    const assign = () => changeRecord(contactRecord(id), holds, query.data!);
    const done = await run(`assign to ${holder}`, assign, NOT_ASSIGNED, { whyNot: () => WHY_NOT });
    // A job that didn't succeed leaves the banner as it was.
    if (done) setBanner({ kind: 'ok', text: said });
  };
  const take = () => {
    // Don't send a missing user id: it would unassign the contact from their current manager.
    if (me === null) showAlert(NOT_ASSIGNED, WHY_NOT);
    else void assignTo(me, 'The contact is yours now.');
  };

  // `tab` must be the key of an entry in `CONTACT_TABS`, otherwise this destructuring throws. Tabs
  // that don't state `scrolls` count as not scrolling.
  const { Content, scrolls = false } = CONTACT_TABS.find(({ key }) => key === tab)!;
  return (
    <View style={[styles.screen, { paddingTop }]}>
      {banner && <StatusBanner {...banner} />}
      <RecordView query={query} loading="Loading contact…" missing="Contact not found">
        {(contact) => (
          <RecordTabs tabs={CONTACT_TABS} activeKey={tab} onChange={setTab} scrolls={scrolls}>
            <Content contact={contact} contactId={String(id)} />
          </RecordTabs>
        )}
      </RecordView>
      <GlassTopBar
        title="Contact"
        onBack={goBack}
        right={
          <>
            <GlassCircleButton
              icon="wallet-outline"
              label="Customer wallet"
              onPress={() => router.push(`/contact-wallet/${id}`)}
            />
            <GlassCircleButton
              icon="ellipsis-horizontal"
              label="Contact actions"
              onPress={() => setChoosing(true)}
            />
          </>
        }
      />
      <ContactActions
        contact={query.data}
        visible={choosing}
        onClose={() => setChoosing(false)}
        onTake={take}
        onRelease={() => void assignTo(null, 'The contact is back in the shared pool.')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.bg } });
