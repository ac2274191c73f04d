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
  /** Where it stands: `mailStatus` names it. */
  direction: string;
  subject?: string | null;
  body?: string | null;
  created_at: string;
  /** Null while a received message is unread. */
  read_at?: string | null;
  /** Only the message read by itself tells them. */
  attachments?: AdjuntoCorreo[] | null;
  /** Whose mailbox it lies in. The server doesn't say it: who reads a mailbox writes it down. */
  mailbox_id?: number;
  mailbox_address?: string;
};

/** `index` is its number in the address it is fetched from. */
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
  /** The same id again is the same message: the server sends it once. */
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

/** How far the owner of a domain has confirmed the address that answers for it. */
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
