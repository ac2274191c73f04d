import * as MailComposer from 'expo-mail-composer';

export type Mail = { to: string[]; subject: string; body: string; attachments: string[] };

/** Whether the device has a mail app. */
export const canComposeMail = (): Promise<boolean> => MailComposer.isAvailableAsync();

/** Opens a draft in the user's mail app. Android doesn't report whether the mail was sent. */
export async function composeMail({ to, subject, body, attachments }: Mail): Promise<void> {
  await MailComposer.composeAsync({ recipients: to, subject, body, attachments });
}
