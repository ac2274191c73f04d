import { api } from '@/core/api/client';
import { path } from '@/core/api/path';

import { partesDelPedido, type NuevoPedidoDiseno } from './design-request';
import type {
  Cita,
  Cliente,
  Cobro,
  Cotizacion,
  PedidoDiseno,
  Trabajo,
} from './types';

export const clientes = recurso<Cliente>('clientes', 'q');
export const cotizaciones = recurso<Cotizacion>('cotizaciones', 'estado');
export const trabajos = recurso<Trabajo>('trabajos', 'estado');
export const citas = recurso<Cita>('citas', 'desde');

export type ResumenCobros = {
  pendiente: number;
  cobrado: number;
  desde?: string | null;
  hasta?: string | null;
};

export const cobros = {
  ...recurso<Cobro>('cobros', 'estado'),
  resumen: async (params?: Record<string, string>): Promise<ResumenCobros> => {
    const { data } = await api.get('/taller/cobros/resumen', { params });
    const resumen = data?.data ?? {};
    return {
      pendiente: Number(resumen.pendiente ?? 0),
      cobrado: Number(resumen.cobrado ?? 0),
      desde: resumen.desde,
      hasta: resumen.hasta,
    };
  },
};

/** Requests for design work: sent and dropped, never changed. */
export const disenos = {
  listar: () => todasLasPaginas<PedidoDiseno>('disenos'),
  pedir: async (pedido: NuevoPedidoDiseno): Promise<PedidoDiseno> => {
    const { data } = await api.post('/taller/disenos', await partesDelPedido(pedido), {
      // Photos over a slow connection take their time.
      timeout: 90_000,
    });
    return data?.data;
  },
  borrar: (id: number) => borrar('disenos', id),
};

/** The operations that the workshop's resources share. `filtro` is how the server calls its filter. */
function recurso<Registro>(nombre: string, filtro: string) {
  return {
    listar: (valor?: string | null) =>
      todasLasPaginas<Registro>(nombre, valor ? { [filtro]: valor } : {}),
    crear: async (cuerpo: object): Promise<Registro> => {
      const { data } = await api.post(path`/taller/${nombre}`, cuerpo);
      return data?.data ?? data;
    },
    actualizar: async (id: number, cuerpo: object): Promise<Registro> => {
      const { data } = await api.put(path`/taller/${nombre}/${id}`, cuerpo);
      return data?.data ?? data;
    },
    borrar: (id: number) => borrar(nombre, id),
  };
}

async function borrar(nombre: string, id: number): Promise<void> {
  await api.delete(path`/taller/${nombre}/${id}`);
}

/** Every row of a resource, one page after another. A page that fails fails the whole. */
async function todasLasPaginas<Registro>(
  nombre: string,
  filtro: Record<string, string> = {},
): Promise<Registro[]> {
  const filas: Registro[] = [];
  let ultima = 1;
  for (let page = 1; page <= ultima; page++) {
    const { data } = await api.get(path`/taller/${nombre}`, {
      params: { per_page: 100, ...filtro, page },
    });
    if (!Array.isArray(data?.data)) throw new Error('Respuesta de lista inválida');
    filas.push(...data.data);
    ultima = Number(data.meta?.last_page ?? 1);
  }
  return filas;
}
