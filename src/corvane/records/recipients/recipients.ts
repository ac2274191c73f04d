import { useState } from 'react';

import { isEmail } from '@/core/format/email';
import type { CcEmails } from '@/corvane/records/invoices/invoice';

/** Whether a recipient belongs to the customer ("client") or to the firm ("admin"). */
export type RecipientGroup = 'client' | 'admin';

export type RecipientSeed = { email: string; group: RecipientGroup };
export type Recipient = RecipientSeed & { ticked: boolean; proposed?: true };

type Held = { value: Recipient[]; onChange: (rows: Recipient[]) => void };

/** The proposed recipients, which start ticked. One without an email address is hidden until it gets one. */
export const recipientsOf = (seeds: RecipientSeed[]): Recipient[] =>
  seeds.map((seed) => ({ ...seed, ticked: true, proposed: true }));

/** Updates the addresses of the proposed recipients. Drops one whose address the user has added as well. */
const withCurrentSeeds = (rows: Recipient[], seeds: RecipientSeed[]): Recipient[] =>
  rows.flatMap((row) => {
    if (!row.proposed) return row;
    const email = seeds.find(({ group }) => group === row.group)?.email ?? '';
    const isAdded = rows.some((other) => !other.proposed && other.email === email.toLowerCase());
    return isAdded ? [] : { ...row, email };
  });

/**
 * The email recipients of a document: the proposed ones, and those that the user adds to the group
 * `typedAre`. No address appears twice. A form that keeps them in its draft passes them as `held`.
 */
export function useRecipients(seeds: RecipientSeed[], typedAre: RecipientGroup, held?: Held) {
  const [own, setOwn] = useState(() => recipientsOf(seeds));
  const { value, onChange: setRows } = held ?? { value: own, onChange: setOwn };
  const all = withCurrentSeeds(value, seeds);
  const rows = all.filter(({ email }) => email);
  const [typed, setTyped] = useState('');
  const [error, setError] = useState<string | null>(null);

  /** Adds the typed address to the list, or sets the error. */
  const add = () => {
    const email = typed.trim().toLowerCase();
    if (!email) return;
    const problem = whyNot(email, rows);
    setError(problem);
    if (problem) return;
    setRows([...all, { email, group: typedAre, ticked: true }]);
    setTyped('');
  };

  return {
    rows,
    typed,
    error,
    type: (text: string) => {
      setTyped(text);
      setError(null);
    },
    add,
    toggle: (recipient: Recipient) =>
      setRows(all.map((row) => (row === recipient ? { ...row, ticked: !row.ticked } : row))),
    remove: (recipient: Recipient) => setRows(all.filter((row) => row !== recipient)),
    /** The ticked addresses, by group. */
    chosen: groupsOf(rows),
  };
}

export type Recipients = ReturnType<typeof useRecipients>;

function whyNot(email: string, rows: Recipient[]): string | null {
  if (!isEmail(email)) return 'Enter a valid email address';
  const known = rows.some((row) => row.email.toLowerCase() === email);
  return known ? 'That address is already added' : null;
}

function groupsOf(rows: Recipient[]): CcEmails {
  const of = (group: RecipientGroup) =>
    rows.filter((row) => row.ticked && row.group === group).map(({ email }) => email);
  return { client: of('client'), admins: of('admin') };
}
