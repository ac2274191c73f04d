import { fieldsOf, isRecord, recordsOf } from '@/core/api/answers';

import type { EmailAccount, EmailMessage } from './email-message';

export type EmailAccounts = {
  workstation_account: EmailAccount | null;
  personal_accounts: EmailAccount[];
};

/** Parses the response of "admin/user-gmail/accounts", for `useQuery`. */
export function selectAccounts(body: unknown): EmailAccounts {
  const top = fieldsOf(body);
  const holder = isRecord(top.data) ? top.data : top;
  return {
    workstation_account: isRecord(holder.workstation_account)
      ? (holder.workstation_account as EmailAccount)
      : null,
    personal_accounts: recordsOf(holder.personal_accounts),
  };
}

/** Extracts a folder's messages from a response, which can wrap them in several ways. */
export function selectEmails(body: unknown): EmailMessage[] {
  const top = fieldsOf(body);
  const inner = isRecord(top.data) ? top.data.data : undefined;
  return recordsOf([body, top.data, inner, top.emails, top.messages].find(Array.isArray));
}

export function selectEmail(body: unknown): EmailMessage | null {
  const top = fieldsOf(body);
  if (isRecord(top.data)) return top.data;
  return top.id ? top : null;
}

/** The server's count for each folder. Empty if the response has none. */
export function selectFolderCounts(body: unknown): Record<string, number> {
  const top = fieldsOf(body);
  const inner = fieldsOf(top.data);
  const places = [fieldsOf(inner.data), inner, top];
  const counts = places.map((place) => place.folder_counts).find((found) => found != null);
  return isRecord(counts) ? (counts as Record<string, number>) : {};
}

/** The URL of Google's consent page in a response. */
export function authUrlOf(body: unknown): string {
  const top = fieldsOf(body);
  const inner = fieldsOf(top.data);
  return String(inner.auth_url || top.auth_url || '');
}
