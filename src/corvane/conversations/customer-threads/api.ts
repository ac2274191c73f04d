/*
 * Sends the requests behind customers' threads, quick replies and voicemails, and turns the
 * answers into typed rows. Lists go through rowsIn or recordsOf, and nothing here checks the
 * fields of a row. Optional filters are left out of a request when they are empty. Only the
 * picture lookup catches a failed request itself.
 */
import { fieldsOf, recordIn, recordsOf } from '@/core/api/answers';
import { deleteRecord } from '@/core/api/carry-out';
import { api, CHANGES_NOTHING } from '@/core/api/client';
import { path } from '@/core/api/path';
import { API_URL } from '@/core/api/roots';
import { createOnce } from '@/corvane/kit/data/create-once';
import { rowsIn } from '@/corvane/kit/data/list-of';
import type { SmsSendReply } from '@/corvane/live/phone/api';

import type { ConversationRow } from './conversations';
import type { SmsMessage } from './sms-message';

type Id = number | string;

/** A saved quick reply. */
export type MessageTemplate = {
  id: Id;
  title?: string | null;
  body: string;
  channel?: string;
  /** Null for a private template; otherwise the workstation that it is shared in. */
  workstation_id?: number | null;
  created_at?: string | null;
};

/** A page of one company number's conversations. */
export type ConversationPage = {
  numberInfo: unknown;
  companyContacts: ConversationRow[];
  /**
   * The server's count, which can exceed the rows on this page.
   */
  total: number;
};

export async function getConversations(
  companyNumber: string,
  options: { search?: string; page?: number; perPage?: number | 'all' } = {},
): Promise<ConversationPage> {
  const { search, page = 1, perPage = 50 } = options;
  const params = {
    company_number: companyNumber,
    page,
    per_page: perPage,
    ...(search && { search }),
  };
  return readConversationPage((await api.get('admin/twilio/conversations', { params })).data);
}

/**
 * Looks for each field in the inner record first and then at the top level of the answer.
 */
function readConversationPage(answer: unknown): ConversationPage {
  const body = fieldsOf(answer);
  const inner = recordIn(body);
  // Only null or undefined moves on to the outer list, so an empty inner list stays empty.
  const companyContacts = recordsOf<ConversationRow>(inner.companyContacts ?? body.companyContacts);
  // Without a total, the number of rows stands in, so 3 rows give 3. A total such as 'many'
  // becomes NaN and then 0.
  return {
    numberInfo: inner.numberInfo ?? body.numberInfo ?? null,
    companyContacts,
    total: Number(inner.total ?? body.total ?? companyContacts.length) || 0,
  };
}

/** Fetches the latest entries of a contact's thread, with their e-mails if `email` is given. */
export async function getMessageThread(
  phone: string,
  companyNumber?: string | null,
  options: { beforeId?: Id; limit?: number; email?: string | null } = {},
): Promise<SmsMessage[]> {
  const { beforeId, limit = 100, email } = options;
  // The id is compared with null, so an id of 0 is still sent, while an empty company number or
  // e-mail is left out.
  const params = {
    phone,
    limit,
    ...(companyNumber && { company_number: companyNumber }),
    ...(beforeId != null && { before_id: beforeId }),
    ...(email && { email }),
  };
  return readThread((await api.get('admin/twilio/conversations/messages', { params })).data);
}

export const readThread = (body: unknown): SmsMessage[] => rowsIn(body);

export async function markConversationRead(phone: string, companyNumber?: string | null) {
  const read = { phone, ...(companyNumber && { company_number: companyNumber }) };
  await api.post('admin/twilio/conversations/mark-read', read, CHANGES_NOTHING);
}

/**
 * Only a literal true counts, so a missing reply or a reply without the field is not scheduled.
 */
export const isScheduledSend = (reply: SmsSendReply | null | undefined): boolean =>
  reply?.scheduled === true;

export async function getMessageTemplates(): Promise<MessageTemplate[]> {
  return rowsIn((await api.get('admin/twilio/templates')).data);
}

export async function createMessageTemplate(
  fields: Pick<MessageTemplate, 'title' | 'body'>,
): Promise<MessageTemplate> {
  const template = { channel: 'sms', ...fields };
  // createOnce gets the request and also a way to list the saved templates, with the title and
  // body as the words of each.
  return createOnce<MessageTemplate>({
    kind: 'quick reply',
    sent: fields,
    make: async () => recordIn((await api.post('admin/twilio/templates', template)).data),
    list: getMessageTemplates,
    inWords: ({ title, body }) => [title, body],
  });
}

/** Adds an event to a conversation's log. */
export async function createConversationEvent(event: {
  phone: string;
  body: string;
  type?: string;
  companyNumber?: string | null;
  personId?: Id | null;
}) {
  // An event without a type is logged as 'event'. A person id of 0 is sent, but an empty company
  // number is not.
  const { phone, body, type = 'event', companyNumber, personId } = event;
  await api.post('admin/twilio/conversations/events', {
    phone,
    body,
    type,
    ...(companyNumber && { company_number: companyNumber }),
    ...(personId != null && { person_id: personId }),
  });
}

/**
 * Returns the rows without a total. With the defaults, page 2 asks for the 21st to the 40th
 * voicemail.
 */
export async function getVoicemails(page = 1, perPage = 20): Promise<object[]> {
  const params = { page, per_page: perPage };
  return rowsIn((await api.get('admin/twilio/voicemails', { params })).data);
}

export async function markVoicemailRead(id: Id) {
  await api.put(path`admin/twilio/voicemails/${id}/read`, {});
}

export async function deleteVoicemail(id: Id) {
  await deleteRecord(path`admin/twilio/voicemails/${id}`);
}

/** Looks up a phone number at Twilio. */
export async function validatePhone(phoneNumber: string): Promise<unknown> {
  const asked = { phone_number: phoneNumber };
  // The answer is handed on as it came, so the caller must check its shape before reading a field.
  return (await api.post('admin/twilio/lookup/validate', asked, CHANGES_NOTHING)).data;
}

/** The pictures of an MMS. Empty if the request fails. */
export async function getSmsMedia(messageSid: string): Promise<{ sid: string }[]> {
  try {
    return rowsIn((await api.get(path`admin/twilio/sms/${messageSid}/media`)).data);
  } catch {
    return [];
  }
}

/** The URL of an MMS picture. Requests need the session token in a header. */
export const smsMediaUrl = (messageSid: string, mediaSid: string): string =>
  `${API_URL}/${path`admin/twilio/sms/${messageSid}/media/${mediaSid}`}`;
