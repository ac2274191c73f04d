/*
 * Loads the user's mail accounts and combines them with role, workstation and session to decide
 * whether a personal mailbox must still be connected. The decision itself is a pure function,
 * which lets it be tested without React.
 */
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useQuery } from '@/corvane/kit/data/use-query';
import { useRoleId } from '@/corvane/kit/session/roles';
import { useAuth } from '@/corvane/kit/session/use-auth';
import { useIsFactory } from '@/corvane/kit/session/workstation-type';

import { selectAccounts } from './gmail-api';

const EMAIL_ADMIN_ROLE_IDS = [18, 21];
const MAIN_WORKSTATION_ID = 1;

type Rule = Record<
  'loading' | 'impersonating' | 'isAdmin' | 'isFactory' | 'isMainWorkstation' | 'hasPersonalEmail',
  boolean
>;

/** Whether the user has to connect a personal mailbox before writing mails to customers. */
export function resolveMustConnect(rule: Rule): boolean {
  const { loading, impersonating, isFactory, hasPersonalEmail, isMainWorkstation, isAdmin } = rule;
  // Any of these exemptions outweighs the rule below. Loading is among them because the account
  // list is still empty then, and would look like having no mailbox.
  if (loading || impersonating || isFactory || hasPersonalEmail) return false;
  // Being an admin exempts a user only outside the main workstation: an admin there gets true,
  // elsewhere false.
  return isMainWorkstation || !isAdmin;
}

/** The user's personal mailboxes, and whether they still have to connect one. */
export function useEmailConnection() {
  const { impersonating } = useAuth();
  const role = useRoleId();
  const isFactory = useIsFactory();
  const workstation = useActiveWorkstation();
  const accounts = useQuery('admin/user-gmail/accounts', undefined, selectAccounts);
  const loading = accounts.waiting;
  const personalAccounts = accounts.data?.personal_accounts ?? [];
  const hasPersonalEmail = personalAccounts.length > 0;

  // personalEmail is the first non-empty address, so it can be null even when hasPersonalEmail is
  // true. A role that is null counts as no admin.
  return {
    loading,
    personalAccounts,
    personalEmail: personalAccounts.find(({ email }) => email)?.email ?? null,
    hasPersonalEmail,
    mustConnect: resolveMustConnect({
      loading,
      impersonating,
      isFactory,
      hasPersonalEmail,
      isMainWorkstation: workstation === MAIN_WORKSTATION_ID,
      isAdmin: role !== null && EMAIL_ADMIN_ROLE_IDS.includes(role),
    }),
  };
}
