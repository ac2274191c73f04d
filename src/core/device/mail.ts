import * as MailComposer from 'expo-mail-composer';

export type Mail = { to: string[]; subject: string; body: string; attachments: string[] };

/** Whether the device has a program that writes mail. */
export const canComposeMail = (): Promise<boolean> => MailComposer.isAvailableAsync();

/** Opens a new mail in the person's own program. Whether they then send it is not told. */
export async function composeMail({ to, subject, body, attachments }: Mail): Promise<void> {
  await MailComposer.composeAsync({ recipients: to, subject, body, attachments });
}
