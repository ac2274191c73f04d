/*
 * Shows contacts in a paginated list that can be searched and narrowed to a category. Typed text
 * is debounced and trimmed, then goes with the category into the list's query, and the total that
 * comes back is reported to the parent through `onCount`. A separate query fetches the counts from
 * which the filter chips are built. Pressing a row opens that contact's route.
 */
import { useEffect, useState } from 'react';

import { recordIn } from '@/core/api/answers';
import { useDebounce } from '@/core/query/use-debounce';
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRouter } from '@/corvane/kit/navigation/router';
import { FilterChips } from '@/corvane/kit/ui/filter-chips';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { chipsDeCategorias } from '@/corvane/records/contacts/categories';
import type { Contact } from '@/corvane/records/contacts/contact';

import { ContactListRow } from './contact-list-row';

/** `onCount` is called with the number of matching contacts. */
type Props = { onCount?: (total: number) => void };

/** The list of all contacts, with search and a category filter. */
export function ContactsList({ onCount }: Props) {
  const router = useRouter();
  const [typed, setTyped] = useState('');
  const [category, setCategory] = useState('');
  // Trimming turns a search of only spaces into an empty one, which is sent as null below, like no
  // search at all.
  const search = useDebounce(typed).trim();
  const contacts = usePaginatedList(
    'admin/contacts',
    { search: search || null, category: category || null },
    listOf<Contact>,
  );
  const counts = useQuery('admin/contacts/category-counts', undefined, readCounts);

  const { total } = contacts;
  // While the total is undefined nothing is reported, so the parent keeps the count it had. A
  // total of 0 is reported.
  useEffect(() => {
    if (total !== undefined) onCount?.(total);
  }, [total, onCount]);

  const open = ({ id }: Contact) => router.push(`/contacts/${id}`);

  // `view` uses the debounced search, so it changes with the query and not on each key press,
  // while the search bar follows `typed` at once.
  return (
    <RowList
      list={contacts}
      view={`${category} ${search}`}
      header={
        <>
          <SearchBar
            value={typed}
            onChangeText={setTyped}
            placeholder="Search by name, email or phone"
            busy={contacts.loading && search !== ''}
          />
          <FilterChips
            items={chipsDeCategorias(counts.data)}
            activeKey={category}
            scroll
            onSelect={setCategory}
          />
        </>
      }
      headerStays
      loading="Loading contacts…"
      empty={search ? `No contacts match “${search}”` : 'No contacts found'}
      emptyIcon="people-outline"
      renderRow={(contact) => <ContactListRow contact={contact} onPress={open} />}
    />
  );
}

/** The number of contacts per category. The key "all" has the total. */
const readCounts = (body: unknown) => recordIn<Record<string, number>>(body);
