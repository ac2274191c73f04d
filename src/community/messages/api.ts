import { api } from '@/core/api/client';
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

type Contactos = {
  /** The signed-in member's own person id. */
  person_id: number;
  data: ContactoMensajes[];
};

export type MensajeDirecto = {
  /** Grows with time. */
  id: number;
  outgoing_person_id: number | string;
  message: string;
  attachments: { id: number; file_type: string; path: string }[];
  created_at: string;
};

/** One page of a conversation. */
export type HiloMensajes = {
  messages: MensajeDirecto[];
  has_more: boolean;
  next_before_id?: number | null;
  participants: Record<string, { name: string } | undefined>;
};

export type ChatPresence = {
  online: (number | string)[];
  last_seen: Record<string, string | undefined>;
  last_active: Record<string, string | undefined>;
};

export const mensajes = {
  async presencia(): Promise<ChatPresence> {
    return (await api.get('/admin/chat/presence')).data.data;
  },

  async contactos(): Promise<Contactos> {
    return (await api.get('/velmora/mensajes')).data;
  },

  /** The newest messages, or those before the cursor. */
  async leer(persona: number, antesDe?: number | null): Promise<HiloMensajes> {
    const params = { limit: 50, ...(antesDe && { before_id: antesDe }) };
    return (await api.get(path`/velmora/mensajes/${persona}`, { params })).data.data;
  },

  async enviar(persona: number, texto: string, foto?: PickedFile | null): Promise<void> {
    const direccion = path`/velmora/mensajes/${persona}`;
    if (!foto) {
      await api.post(direccion, { message: texto });
      return;
    }
    const form = new FormData();
    if (texto) form.append('message', texto);
    await appendFile(form, 'files[]', {
      uri: foto.uri,
      name: foto.name || `foto.${foto.type === 'image/png' ? 'png' : 'jpg'}`,
      type: foto.type || 'image/jpeg',
    });
    await api.post(direccion, form, { timeout: 120_000 });
  },
};
