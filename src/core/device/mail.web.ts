import type { Mail } from './mail';

/** A browser can't attach a file to a new mail. */
export const canComposeMail = async (): Promise<boolean> => false;

export async function composeMail(mail: Mail): Promise<void> {
  throw new Error(`No mail program for "${mail.subject}"`);
}
