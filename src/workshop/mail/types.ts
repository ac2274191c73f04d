/** One mailbox of the workshop. Only an "active" or "local_test" one can send and receive. */
export type Buzon = { id: number; address: string; status: string; display_name: string };

/** One mailbox with its messages, and the list of all the workshop's mailboxes. */
export type BandejaCorreo = Buzon & {
  /** Whether the workshop wants to be notified of new messages by e-mail. */
  message_emails?: boolean;
  /** Every mailbox of the workshop, including this one. */
  mailboxes?: Buzon[];
  messages: MensajeCorreo[];
};

export type MensajeCorreo = {
  id: number;
  sender: string;
  sender_name?: string | null;
  /** The recipient's address. May contain several addresses. */
  recipient: string;
  /** The CC addresses: a list, or such a list as JSON text. */
  cc?: string[] | string | null;
  /** The message's status; `mailStatus` gives its label. */
  direction: string;
  subject?: string | null;
  body?: string | null;
  created_at: string;
  /** When the message was read. Null while a received message is unread. */
  read_at?: string | null;
  /**
   * The message's attachments. Lists of messages don't include them, only a single message does.
   */
  attachments?: AdjuntoCorreo[] | null;
  /** The message's mailbox. Not sent by the server: the app adds it after fetching. */
  mailbox_id?: number;
  mailbox_address?: string;
};

/** `index` identifies the attachment in its download URL. */
export type AdjuntoCorreo = { index: number; name: string; size: number; mime: string };

/** A file on this device, to attach to a message. */
export type Attachment = { uri: string; name: string; mimeType: string };

export type OutgoingMessage = {
  /** The sending mailbox; without one the server takes the workshop's default. */
  mailbox_id?: number;
  to: string;
  cc?: string[];
  subject: string;
  body: string;
  /** The idempotency key: the server sends one message for each id. */
  request_id: string;
  attachments?: Attachment[];
};

/** An order of the workshop's own web domain. */
export type PedidoDominio = {
  id: number;
  domain: string;
  /**
   * The order's stage, from "included_pending" to "active". Orders that are "expired" or "refunded"
   * are closed.
   */
  status: string;
};

/** The state of the verification of a domain owner's e-mail address. */
export type VerificacionDominio = {
  /** The status of the verification: "DONE", "PENDING" or "EXPIRED". */
  status: string;
  email: string | null;
  /**
   * The state of a requested change of the e-mail address: "pending", "review" or "failed". Empty
   * if no change was requested.
   */
  change_status?: string | null;
  pending_email?: string | null;
};

/** Whether a domain is available, and the id of the quote with which to order it. */
export type Disponibilidad = { available: boolean; domain: string; quote_id: string };
