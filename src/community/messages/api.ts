import { dataOf, OddAnswer, recordsOf, rowsOf } from '@/core/api/answers';
import { api, UPLOAD } from '@/core/api/client';
import { path } from '@/core/api/path';
import { appendFile } from '@/core/device/file-part';
import type { PickedFile } from '@/core/device/files';

/** A member one can write to, with or without an earlier conversation. */
export type ContactoMensajes = {
  person_id: number;
  name?: string | null;
  image_path?: string | null;
  last_message?: { is_from_me: boolean; message: string } | null;
  unread_count: number;
};

type ContactList = {
  /** The signed-in member's own person id. */
  person_id: number;
  data: ContactoMensajes[];
};

type Attachment = { id: number; file_type: string; path: string };

export type MensajeDirecto = {
  /** Newer messages have higher ids. */
  id: number;
  outgoing_person_id: number | string;
  message?: string | null;
  attachments?: Attachment[] | null;
  created_at: string;
};

export const photosOf = ({ attachments }: Pick<MensajeDirecto, 'attachments'>) =>
  recordsOf<Attachment>(attachments).filter(({ file_type }) => file_type === 'image');

/** One page of a conversation. */
export type HiloMensajes = {
  messages: MensajeDirecto[];
  has_more: boolean;
  next_before_id?: number | null;
  participants?: Record<string, { name?: string | null } | undefined> | null;
};

export type ChatPresence = {
  online?: (number | string)[] | null;
  last_seen?: Record<string, string | undefined> | null;
  last_active?: Record<string, string | undefined> | null;
};

export const mensajes = {
  async presencia(): Promise<ChatPresence> {
    return dataOf((await api.get('/admin/chat/presence')).data);
  },

  async contactos(): Promise<ContactList> {
    const { data } = await api.get('/velmora/mensajes');
    return { ...data, data: rowsOf(data) };
  },

  /** The newest messages, or those before the cursor. */
  async leer(person: number, before?: number | null): Promise<HiloMensajes> {
    const params = { limit: 50, ...(before && { before_id: before }) };
    const { data } = await api.get(path`/velmora/mensajes/${person}`, { params });
    const page = dataOf<HiloMensajes>(data);
    const messages = recordsOf<MensajeDirecto>(page.messages);
    // Only an empty list means "no messages yet". A malformed one must not empty the screen.
    if (!messages.length && page.messages?.length !== 0) throw new OddAnswer();
    return { ...page, messages };
  },

  /** Sends a message. Resolves to the stored message, if the response includes it. */
  async enviar(
    person: number,
    text: string,
    photo?: PickedFile | null,
  ): Promise<MensajeDirecto | undefined> {
    const address = path`/velmora/mensajes/${person}`;
    if (!photo) return (await api.post(address, { message: text })).data?.data;
    const form = new FormData();
    if (text) form.append('message', text);
    await appendFile(form, 'files[]', {
      uri: photo.uri,
      name: photo.name || `foto.${photo.type === 'image/png' ? 'png' : 'jpg'}`,
      type: photo.type || 'image/jpeg',
    });
    return (await api.post(address, form, UPLOAD)).data?.data;
  },
};
