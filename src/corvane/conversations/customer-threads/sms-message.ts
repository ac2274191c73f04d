type Author = {
  id?: number | string;
  name?: string;
  image_path?: string | null;
  image?: string | null;
};

/**
 * One entry of a contact's thread: an SMS or MMS, a WhatsApp message, a call or voicemail, an
 * e-mail, a logged event or an internal note.
 */
export type SmsMessage = {
  id?: number | string;
  /** Twilio's id of the message, needed to fetch the pictures of an MMS. */
  sid?: string;
  /** A token that the app sends with its own messages. The server's copy contains it, too. */
  client_token?: string;
  from?: string | null;
  to?: string | null;
  body?: string | null;
  /** The message's direction, such as "inbound" or "outbound-api". */
  direction?: string | null;
  status?: string | null;
  /** The delivery status. Takes precedence over `status`. */
  delivery_status?: string | null;
  /** The entry's channel: "sms", "whatsapp", "email", "call", "voice", "voicemail" or "event". */
  channel?: string | null;
  type?: string | null;
  is_internal?: boolean;
  created_at?: string | null;
  num_media?: number | string;
  attachments?: { id?: number | string; file?: string; name?: string; mime_type?: string }[];
  /** The staff member who sent the entry. */
  admin?: Author | null;
  author?: Author | null;
  contact_name?: string | null;
  contact_avatar?: string | null;
  call_log_id?: number | null;
  has_recording?: boolean;
  /** The length of a call, in seconds. */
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
