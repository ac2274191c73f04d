/*
 * Sends one text message and returns the server's reply. A text without attachments goes out as a
 * plain request, one with attachments as a multipart form. `postText` hands the request to
 * `carryOut` with the thread's path and a check that finds the text by its `client_token`, so the
 * same token has to go out with the request.
 */
import { carryOut } from '@/core/api/carry-out';
import { UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import { sendSms, type SmsSendReply } from '@/corvane/live/phone/api';

import { readThread } from './api';
import type { SmsMessage } from './sms-message';

type Id = number | string | undefined;

/**
 * Sends a text as the staff member `person`, uploading its local attachments. If the request is
 * unconfirmed, looks for the text in the thread.
 */
export async function postText(text: SmsMessage, person: Id): Promise<SmsSendReply> {
  const { to, from, body, client_token, attachments = [] } = text;
  // Filled in by `send`. It stays `{}` if the request throws before answering and `carryOut` still
  // resolves, so callers can't count on any field of the reply.
  let reply: SmsSendReply = {};
  const send = async () => {
    reply = attachments.length
      ? await postFiles(text, person)
      : await sendSms(to!, body!, from!, person, client_token);
    // `success: false` is a failure, whatever else the response contains.
    if (reply?.success ?? (attachments.length && reply?.data)) return;
    // An upload without a `success` flag passes if it has `data`. A plain text without the flag
    // ends up here, since `attachments.length` is 0.
    const message = reply?.message || 'The message could not be sent.';
    throw Object.assign(new Error(message), { data: { message } });
  };
  const thread = path`admin/twilio/conversations/messages?phone=${to!}&company_number=${from!}`;
  await carryOut(thread, send, (now) => hasArrived(now, client_token));
  return reply;
}

export const hasArrived = (thread: unknown, token: string | undefined): boolean =>
  readThread(thread).some(({ client_token }) => client_token === token);

async function postFiles(
  { to, from, body, client_token, attachments }: SmsMessage,
  person: Id,
): Promise<SmsSendReply> {
  const form = new FormData();
  const post = inThisSpace(postQuietly);
  form.append('to', to!);
  form.append('from', from!);
  form.append('client_token', client_token!);
  // Compared with undefined, so an id of 0 is still sent.
  if (person !== undefined) form.append('person_admin_id', String(person));
  if (body) form.append('body', body);
  for (const { file, name, mime_type } of attachments!) {
    await appendFile(form, 'files[]', { uri: file!, name: name!, type: mime_type! });
  }
  return (await post('admin/twilio/sms/send', form, UPLOAD)).data;
}
