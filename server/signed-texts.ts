import { nextId } from './answers';
import { serverTime } from './clock';
import type { Ctx, World } from './types';

/** A note by a staff member about a record. */
export type SignedText = {
  id: number;
  /** The record's id. */
  about: number;
  person: number;
  description: string;
  created_at: string;
};

/** Adds a note by the signed-in user. */
export function sign(c: Ctx, texts: SignedText[], about: number, description: string): SignedText {
  const { personId: person } = c.get('account');
  const text = { id: nextId(texts), about, person, description, created_at: serverTime() };
  texts.unshift(text);
  return text;
}

/** The notes about a record, newest first, with the names of their authors. */
export const textsAbout = ({ staff }: World, texts: SignedText[], id: number) =>
  texts
    .filter(({ about }) => about === id)
    .map(({ about: _, person, ...text }) => {
      const { name, lastname } = staff.find((one) => one.id === person) ?? {};
      return { ...text, author: { id: person, name: [name, lastname].filter(Boolean).join(' ') } };
    });
