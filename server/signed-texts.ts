import { nextId } from './answers';
import { serverTime } from './clock';
import type { Ctx, World } from './types';

/** What somebody of the staff wrote about a record. */
export type SignedText = {
  id: number;
  /** The record's id. */
  about: number;
  person: number;
  description: string;
  created_at: string;
};

/** Adds a text of who is signed in. */
export function sign(c: Ctx, texts: SignedText[], about: number, description: string): SignedText {
  const { personId: person } = c.get('account');
  const text = { id: nextId(texts), about, person, description, created_at: serverTime() };
  texts.unshift(text);
  return text;
}

/** What was written about a record, the newest first, with who wrote it. */
export const textsAbout = ({ staff }: World, texts: SignedText[], id: number) =>
  texts
    .filter(({ about }) => about === id)
    .map(({ about: _, person, ...text }) => {
      const { name, lastname } = staff.find((one) => one.id === person) ?? {};
      return { ...text, author: { id: person, name: [name, lastname].filter(Boolean).join(' ') } };
    });
