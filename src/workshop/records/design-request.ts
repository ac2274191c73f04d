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
export async function formOf(pedido: NuevoPedidoDiseno): Promise<FormData> {
  const form = new FormData();
  form.append('pieza', pedido.pieza);
  form.append('tipo', pedido.tipo);
  if (pedido.notas) form.append('notas', pedido.notas);
  for (const [nombre, valor] of Object.entries(pedido.medidas)) {
    if (valor != null && valor !== '') form.append(`medidas[${nombre}]`, String(valor));
  }
  for (const [i, uri] of pedido.fotos.entries()) {
    const name = uri.split('/').at(-1) || `ref-${i}.jpg`;
    const type = /\.png$/i.test(name) ? 'image/png' : 'image/jpeg';
    await appendFile(form, 'referencias[]', { uri, name, type });
  }
  return form;
}
