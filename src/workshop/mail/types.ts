/** One mailbox of the workshop. Only an "active" or "local_test" one can send and receive. */
export type Buzon = { id: number; address: string; status: string; display_name: string };

/** One mailbox with its messages, and what the server tells of the workshop's others. */
export type BandejaCorreo = Buzon & {
  /** Whether the workshop wants to hear of its mail by e-mail. */
  message_emails?: boolean;
  /** Every mailbox of the workshop, this one among them. */
  mailboxes?: Buzon[];
  messages: MensajeCorreo[];
};

export type MensajeCorreo = {
  id: number;
  sender: string;
  sender_name?: string | null;
  /** May hold several addresses. */
  recipient: string;
  /** A list of addresses, or such a list as JSON text. */
  cc?: string[] | string | null;
  /** The message's status; `mailStatus` gives its label. */
  direction: string;
  subject?: string | null;
  body?: string | null;
  created_at: string;
  /** Null while a received message is unread. */
  read_at?: string | null;
  /** Only present when the message is fetched singly. */
  attachments?: AdjuntoCorreo[] | null;
  /** The message's mailbox. Not sent by the server: the app adds it after fetching. */
  mailbox_id?: number;
  mailbox_address?: string;
};

/** `index` identifies the attachment in its download URL. */
export type AdjuntoCorreo = { index: number; name: string; size: number; mime: string };

/** A file of this device that goes out with a message. */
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
  /** Its stage, from "included_pending" to "active"; "expired" and "refunded" ones are over. */
  status: string;
};

/** The state of the verification of a domain owner's e-mail address. */
export type VerificacionDominio = {
  /** "DONE", "PENDING" or "EXPIRED". */
  status: string;
  email: string | null;
  /** Of a change of that address: "pending", "review" or "failed"; empty without one. */
  change_status?: string | null;
  pending_email?: string | null;
};

/** Whether a domain is free, and the quote to order it with. */
export type Disponibilidad = { available: boolean; domain: string; quote_id: string };
