/*
 * Frames the contacts list with a header that shows its count and a button that opens the form for
 * a new contact. The list reports the count upwards, and a newly created contact is opened by its
 * id.
 */
import { useState } from 'react';

import { useRouter } from '@/corvane/kit/navigation/router';
import { Header } from '@/corvane/kit/ui/header';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { Screen } from '@/corvane/kit/ui/screen';
import { NewContactModal } from '@/corvane/records/contacts/new-contact-modal';

import { ContactsList } from './contacts-list';

export function ContactsScreen() {
  const router = useRouter();
  // At 0 the title has no number, both before the first report and when no contact matches.
  const [count, setCount] = useState(0);
  const [adding, setAdding] = useState(false);
  return (
    <Screen>
      <Header
        title={count > 0 ? `Contacts (${count})` : 'Contacts'}
        right={
          <IconButton icon="add" label="New contact" circled onPress={() => setAdding(true)} />
        }
      />
      <ContactsList onCount={setCount} />
      <NewContactModal
        visible={adding}
        onClose={() => setAdding(false)}
        onCreated={({ id }) => router.push(`/contacts/${id}`)}
      />
    </Screen>
  );
}
