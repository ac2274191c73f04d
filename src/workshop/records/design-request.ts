import { appendFile } from '@/core/device/file-part';

import type { TipoDiseno } from './types';

/** The data of a new design request. */
export type NuevoPedidoDiseno = {
  pieza: string;
  tipo: TipoDiseno;
  notas?: string | null;
  medidas: Record<string, string | number | null | undefined>;
  /** The URIs of photos on this device. */
  fotos: string[];
};

/** Builds the multipart body, with one part per filled-in field. */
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
