import { api } from '@/core/api/client';
import { listOf } from '@/corvane/kit/data/list-of';
import { postQuietly } from '@/corvane/kit/data/post-quietly';

/** One of the firm's own telephone numbers. */
export type CompanyNumber = {
  id: number;
  phone_number: string;
  friendly_name?: string | null;
  /** The person to whom the number is assigned. Null for a number that everybody shares. */
  assigned_person_id?: number | string | null;
};

/** The server's response to sending an SMS. */
export type SmsSendReply = {
  success?: boolean;
  /** Why the SMS was refused, or when it will go out. */
  message?: string | null;
  /** Whether the SMS was accepted, but is held back until the hours in which texting is allowed. */
  scheduled?: boolean;
  scheduled_for?: string | null;
  id?: number | string;
  data?: unknown;
};

export async function getCompanyNumbers(): Promise<CompanyNumber[]> {
  return listOf((await api.get('admin/twilio/company-numbers')).data);
}

/**
 * Sends an SMS, from the active space unless another is given. The response may still be a refusal:
 * check `success`.
 */
export async function sendSms(
  to: string,
  body: string,
  from: string,
  staffPersonId?: number | string | null,
  clientToken?: string,
  space?: unknown,
): Promise<SmsSendReply> {
  const answer = await postQuietly('admin/twilio/sms/send', {
    to,
    body,
    from,
    ...(staffPersonId != null && staffPersonId !== '' && { person_admin_id: staffPersonId }),
    ...(clientToken && { client_token: clientToken }),
    ...(space != null && { workstation_id: space }),
  });
  return answer.data;
}
