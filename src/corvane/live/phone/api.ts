import { fieldsOf, isRecord, recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import { API_URL } from '@/core/api/roots';
import { getToken } from '@/core/api/storage';
import { findFile, saveFile } from '@/core/device/cache-files';
import { getWorkstationId } from '@/core/spaces/active-workstation';
import { deleteRecord } from '@/corvane/kit/data/carry-out';
import { createOnce } from '@/corvane/kit/data/create-once';
import { recordIn } from '@/corvane/kit/data/created-record';
import { listOf } from '@/corvane/kit/data/list-of';

import type { CompanyNumber } from './company-numbers-provider';
import type { ConversationRow } from './conversations';
import type { SmsMessage } from './sms-message';

type Id = number | string;

/** A saved quick reply. */
export type MessageTemplate = {
  id: Id;
  title?: string | null;
  body: string;
  channel?: string;
  /** Null for the author's own; else it is shared in that workstation. */
  workstation_id?: number | null;
  created_at?: string | null;
};

/** What the server says to a text that was sent. */
export type SmsSendReply = {
  success?: boolean;
  /** Why it was refused, or when it will go out. */
  message?: string | null;
  /** Accepted, and held for the hours in which texting is allowed. */
  scheduled?: boolean;
  scheduled_for?: string | null;
  id?: Id;
  data?: unknown;
};

/** A page of one company number's conversations. */
export type ConversationPage = {
  numberInfo: unknown;
  companyContacts: ConversationRow[];
  total: number;
};

/** Shorter recordings are answers that say what went wrong. */
const MIN_RECORDING_BYTES = 2048;

export async function getCompanyNumbers(): Promise<CompanyNumber[]> {
  return listOf((await api.get('admin/twilio/company-numbers')).data);
}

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

export function readConversationPage(answer: unknown): ConversationPage {
  const body = fieldsOf(answer);
  const inner = isRecord(body.data) ? body.data : body;
  const companyContacts = recordsOf<ConversationRow>(inner.companyContacts ?? body.companyContacts);
  return {
    numberInfo: inner.numberInfo ?? body.numberInfo ?? null,
    companyContacts,
    total: Number(inner.total ?? body.total ?? companyContacts.length) || 0,
  };
}

/** The latest entries of a contact's thread. With an address, their e-mails are among them. */
export async function getMessageThread(
  phone: string,
  companyNumber?: string | null,
  options: { beforeId?: Id; limit?: number; email?: string | null } = {},
): Promise<SmsMessage[]> {
  const { beforeId, limit = 100, email } = options;
  const params = {
    phone,
    limit,
    ...(companyNumber && { company_number: companyNumber }),
    ...(beforeId != null && { before_id: beforeId }),
    ...(email && { email }),
  };
  const { data: body } = await api.get('admin/twilio/conversations/messages', { params });
  return firstList(unwrap(body), body);
}

export async function markConversationRead(phone: string, companyNumber?: string | null) {
  await api.post('admin/twilio/conversations/mark-read', {
    phone,
    ...(companyNumber && { company_number: companyNumber }),
  });
}

/** Sends a text. The answer is the server's own: it may refuse the text in it. */
export async function sendSms(
  to: string,
  body: string,
  from: string,
  staffPersonId?: Id | null,
  clientToken?: string,
): Promise<SmsSendReply> {
  const answer = await api.post('admin/twilio/sms/send', {
    to,
    body,
    from,
    ...(staffPersonId != null && staffPersonId !== '' && { person_admin_id: staffPersonId }),
    ...(clientToken && { client_token: clientToken }),
  });
  return answer.data;
}

export const isScheduledSend = (reply: SmsSendReply | null | undefined): boolean =>
  reply?.scheduled === true;

export async function getMessageTemplates(): Promise<MessageTemplate[]> {
  const { data: body } = await api.get('admin/twilio/templates');
  const inner = unwrap(body);
  return firstList(inner, isRecord(inner) ? inner.data : undefined);
}

export async function createMessageTemplate(
  fields: Pick<MessageTemplate, 'title' | 'body'>,
): Promise<MessageTemplate> {
  const template = { channel: 'sms', ...fields };
  return createOnce<MessageTemplate>({
    kind: 'quick reply',
    sent: fields,
    make: async () => recordIn((await api.post('admin/twilio/templates', template)).data),
    list: getMessageTemplates,
    inWords: ({ title, body }) => [title, body],
  });
}

/** Writes a line into a conversation's own log. */
export async function createConversationEvent(event: {
  phone: string;
  body: string;
  type?: string;
  companyNumber?: string | null;
  personId?: Id | null;
}) {
  const { phone, body, type = 'event', companyNumber, personId } = event;
  await api.post('admin/twilio/conversations/events', {
    phone,
    body,
    type,
    ...(companyNumber && { company_number: companyNumber }),
    ...(personId != null && { person_id: personId }),
  });
}

export async function getVoicemails(page = 1, perPage = 20): Promise<object[]> {
  const params = { page, per_page: perPage };
  const { data: body } = await api.get('admin/twilio/voicemails', { params });
  const inner = unwrap(body);
  return firstList(inner, isRecord(inner) ? inner.data : undefined, body);
}

export async function markVoicemailRead(id: Id) {
  await api.put(path`admin/twilio/voicemails/${id}/read`, {});
}

export async function deleteVoicemail(id: Id) {
  await deleteRecord(path`admin/twilio/voicemails/${id}`);
}

/** What the provider knows of a number. */
export async function validatePhone(phoneNumber: string): Promise<unknown> {
  const answer = await api.post('admin/twilio/lookup/validate', { phone_number: phoneNumber });
  return answer.data;
}

/** The pictures of an MMS. None where they can't be read. */
export async function getSmsMedia(messageSid: string): Promise<{ sid: string }[]> {
  try {
    const { data: body } = await api.get(path`admin/twilio/sms/${messageSid}/media`);
    const inner = unwrap(body) ?? body;
    return firstList(inner, isRecord(inner) ? inner.media : undefined);
  } catch {
    return [];
  }
}

/** Where a picture of an MMS is. It takes the session's token in a header. */
export const smsMediaUrl = (messageSid: string, mediaSid: string): string =>
  `${API_URL}/${path`admin/twilio/sms/${messageSid}/media/${mediaSid}`}`;

export function callRecordingUrl(callLogId: Id): string {
  const workstation = getWorkstationId();
  const url = `${API_URL}/${path`admin/twilio/call-logs/${callLogId}/recording`}`;
  return workstation == null ? url : `${url}?workstation_id=${workstation}`;
}

/** What a player can play: an address that streams, or a file that was fetched once and is kept. */
export async function getCallRecordingSource(callLogId: Id): Promise<{ uri: string }> {
  const stream = await streamOf(callLogId);
  if (stream) return { uri: stream };

  const name = `call_recording_${callLogId}.mp3`;
  const kept = await findFile(name).catch(() => null);
  if (kept && kept.size > MIN_RECORDING_BYTES) return { uri: kept.uri };

  const token = await getToken();
  const answer = await fetch(callRecordingUrl(callLogId), {
    headers: token ? { Authorization: `Bearer ${token}` } : {},
  });
  const recording = new Uint8Array(await answer.arrayBuffer());
  if (answer.status !== 200 || recording.length < MIN_RECORDING_BYTES) {
    throw new Error(`recording download failed (status ${answer.status})`);
  }
  return { uri: await saveFile(name, recording) };
}

async function streamOf(callLogId: Id): Promise<string | null> {
  try {
    const answer = await api.get(path`admin/twilio/call-logs/${callLogId}/recording-url`);
    const source = unwrap(answer.data);
    return isRecord(source) && source.direct === true && source.url ? String(source.url) : null;
  } catch {
    return null;
  }
}

export async function transcribeCall(
  callLogId: Id,
): Promise<{ status?: string; transcription?: string | null }> {
  const { data: body } = await api.post(path`admin/twilio/call-logs/${callLogId}/transcribe`);
  const result = unwrap(body);
  return isRecord(result) ? result : {};
}

const unwrap = (body: unknown): unknown => (isRecord(body) && 'data' in body ? body.data : body);

const firstList = <Row extends object>(...places: unknown[]): Row[] =>
  recordsOf(places.find(Array.isArray));
