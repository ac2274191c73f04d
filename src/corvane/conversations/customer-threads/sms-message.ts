type Author = {
  id?: number | string;
  name?: string;
  image_path?: string | null;
  image?: string | null;
};

/**
 * One entry of a contact's thread: an SMS or MMS, a WhatsApp message, a call or voicemail, an
 * e-mail, a line of the conversation's own log or an internal note.
 */
export type SmsMessage = {
  id?: number | string;
  /** The provider's id, under which the media of an MMS are found. */
  sid?: string;
  /** The token that the app gave its own send, echoed by the server. */
  client_token?: string;
  from?: string | null;
  to?: string | null;
  body?: string | null;
  /** Such as "inbound" or "outbound-api". */
  direction?: string | null;
  status?: string | null;
  /** Wins over `status`. */
  delivery_status?: string | null;
  /** "sms", "whatsapp", "email", "call", "voice", "voicemail" or "event". */
  channel?: string | null;
  type?: string | null;
  is_internal?: boolean;
  created_at?: string | null;
  num_media?: number | string;
  attachments?: { id?: number | string; file?: string; name?: string; mime_type?: string }[];
  /** The staff member who sent it. */
  admin?: Author | null;
  author?: Author | null;
  contact_name?: string | null;
  contact_avatar?: string | null;
  call_log_id?: number | null;
  has_recording?: boolean;
  /** Seconds. */
  duration?: number | null;
  transcription?: string | null;
  transcription_status?: string | null;
  subject?: string | null;
  from_name?: string | null;
  from_email?: string | null;
  sender_avatar_url?: string | null;
};

const CALL_TEXT = /Incoming call|Outgoing call|Missed call|Voicemail/;

export function isCallEntry({ channel, type, body }: SmsMessage): boolean {
  if (channel === 'call' || channel === 'voicemail' || type === 'call') return true;
  return CALL_TEXT.test(body ?? '');
}
