/*
 * Lists the staff with a search field, and lets super admins add a new member. Typed text reaches
 * the query only after a delay, and pressing a row opens that member's own screen. The form for a
 * new member is mounted only while it is open.
 */
import { useState } from 'react';

import { useDebounce } from '@/core/query/use-debounce';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useRouter } from '@/corvane/kit/navigation/router';
import { useIsSuperAdmin } from '@/corvane/kit/session/roles';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { SearchBar } from '@/corvane/kit/ui/search-bar';

import { useMembers } from './use-team';
import { UserForm } from './user-form';
import { UserRow } from './user-row';

/** The list of the firm's staff. */
export function UsersScreen() {
  const router = useRouter();
  const mayCreate = useIsSuperAdmin();
  const [typed, setTyped] = useState('');
  // The field shows `typed` at once, while the query waits for the debounced text. Trimming makes
  // 'owen ' and 'owen' the same search, and a field with only spaces lists everyone as an empty
  // one does.
  const search = useDebounce(typed).trim();
  const members = useMembers(search);
  const [creating, setCreating] = useState(false);
  return (
    <Screen>
      <ScreenHeader
        title="Users"
        fallbackHref="/settings"
        right={
          mayCreate && (
            <IconButton icon="add" label="New user" circled onPress={() => setCreating(true)} />
          )
        }
      />
      <RowList
        list={rowsOfQuery(members)}
        view={search}
        header={
          <SearchBar
            value={typed}
            onChangeText={setTyped}
            placeholder="Search users..."
            busy={members.waiting && search !== ''}
          />
        }
        headerStays
        loading="Loading users…"
        empty="No users found"
        emptyIcon="people-outline"
        renderRow={(member) => (
          <UserRow member={member} onPress={() => router.push(`/users/${member.id}`)} />
        )}
      />
      {creating && <UserForm user={null} onClose={() => setCreating(false)} />}
    </Screen>
  );
}
