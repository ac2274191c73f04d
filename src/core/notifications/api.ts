import { isRecord, rowsOf } from '@/core/api/answers';
import { sendAgain } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

export type Aviso = {
  id: number;
  /**
   * The kind of notification. A tap on "mensaje" or "orden" opens a screen; other kinds are only
   * displayed.
   */
  tipo: string;
  /** The id of what a tap opens: the message's sender, or the workshop's order. */
  destino_id: number;
  titulo: string;
  texto: string;
  leida_en?: string | null;
  created_at: string;
};

type NotificationPage = {
  data: Aviso[];
  /** `sin_leer` is the number of unread notifications on all pages. */
  meta: { sin_leer?: number; last_page?: number };
};

export const avisos = {
  async listar(page = 1): Promise<NotificationPage> {
    const { data } = await api.get('/taller/notificaciones', { params: { page } });
    return { data: rowsOf(data), meta: isRecord(data.meta) ? data.meta : {} };
  },
  async leer(id: number): Promise<void> {
    await sendAgain(() => api.put(path`/taller/notificaciones/${id}/leida`));
  },
  async leerTodas(): Promise<void> {
    await sendAgain(() => api.put('/taller/notificaciones/leidas'));
  },
};
