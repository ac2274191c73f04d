import { appendFile } from '@/core/device/file-part';

import type { TipoDiseno } from './types';

/** What a new request for design work holds. */
export type NuevoPedidoDiseno = {
  pieza: string;
  tipo: TipoDiseno;
  notas?: string | null;
  medidas: Record<string, string | number | null | undefined>;
  /** Addresses of pictures on this device. */
  fotos: string[];
};

/** The request as the server takes it: one part for each thing that was filled in. */
export async function formOf(request: NuevoPedidoDiseno): Promise<FormData> {
  const form = new FormData();
  form.append('pieza', request.pieza);
  form.append('tipo', request.tipo);
  if (request.notas) form.append('notas', request.notas);
  for (const [measure, value] of Object.entries(request.medidas)) {
    if (value != null && value !== '') form.append(`medidas[${measure}]`, String(value));
  }
  for (const [i, uri] of request.fotos.entries()) {
    const name = uri.split('/').at(-1) || `ref-${i}.jpg`;
    const type = /\.png$/i.test(name) ? 'image/png' : 'image/jpeg';
    await appendFile(form, 'referencias[]', { uri, name, type });
  }
  return form;
}
