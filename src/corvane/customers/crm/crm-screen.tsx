import { useState } from 'react';

import { ContactsList } from '@/corvane/customers/contacts/contacts-list';
import { Header } from '@/corvane/kit/ui/header';
import { Screen } from '@/corvane/kit/ui/screen';
import { Segmented } from '@/corvane/kit/ui/segmented';

import { OpportunitiesList } from './opportunities-list';
import { ProspectingList } from './prospecting-list';

const PARTS = [
  { key: 'contacts', label: 'Contacts' },
  { key: 'opportunities', label: 'Opportunities' },
  { key: 'prospecting', label: 'Prospecting' },
] as const;

/** The CRM's lists of contacts, opportunities and prospecting leads, in three tabs. */
export function CrmScreen() {
  const [part, setPart] = useState<(typeof PARTS)[number]['key']>('contacts');
  return (
    <Screen>
      <Header title="CRM" />
      <Segmented options={PARTS} value={part} onChange={setPart} />
      {part === 'contacts' && <ContactsList />}
      {part === 'opportunities' && <OpportunitiesList />}
      {part === 'prospecting' && <ProspectingList />}
    </Screen>
  );
}
