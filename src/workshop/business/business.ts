import { dataOf, recordsOf, textOf } from '@/core/api/answers';
import type { Stored } from '@/core/api/change-record';
import { api } from '@/core/api/client';
import { queryClient } from '@/core/query/query-client';
import { useQuery } from '@/core/query/use-query';
import { useAuth } from '@/core/session/auth-provider';

import type { CampoNegocio, DatosNegocio, FormularioNegocio } from './types';

const FAMILY = ['taller', 'negocio'];

/** Fetches and saves the workshop's business record, such as its name and address. */
export const negocio = {
  ver: async (): Promise<DatosNegocio> => recordOf((await api.get('/taller/negocio')).data),
  /** Saves the given fields. Texts are trimmed. */
  guardar: async (values: object): Promise<DatosNegocio> => {
    const trimmed = Object.entries(values).map(([field, value]) => [
      field,
      typeof value === 'string' ? value.trim() : value,
    ]);
    const saved = recordOf((await api.put('/taller/negocio', Object.fromEntries(trimmed))).data);
    // Update the cache, so that the change shows even if the refetch fails.
    queryClient.setQueriesData({ queryKey: FAMILY }, saved);
    return saved;
  },
};

/** Reads and writes the business record for forms. */
export const businessRecord: Stored<FormularioNegocio> = {
  name: 'own business',
  read: async () => formularioNegocio(await negocio.ver()),
  write: negocio.guardar,
};

/** The server may send a postal code or a phone as a number, but forms need texts. */
function recordOf(body: unknown): DatosNegocio {
  const record = dataOf<DatosNegocio>(body);
  return { ...record, ...formularioNegocio(record), buzones: recordsOf(record.buzones) };
}

export function useBusiness() {
  const { user } = useAuth();
  return useQuery({
    queryKey: [...FAMILY, user?.id],
    queryFn: negocio.ver,
    enabled: user?.id != null,
  });
}

type Section = {
  titulo: string;
  campos: readonly [campo: CampoNegocio, etiqueta: string, ejemplo: string][];
};

/** The fields of the business record in the order of its forms, with label and placeholder. */
export const seccionesNegocio: readonly Section[] = [
  {
    titulo: 'Identidad del negocio',
    campos: [
      ['nombre', 'Nombre comercial *', 'Ej. Tapicería San José'],
      ['responsable', 'Responsable', 'Nombre y apellido'],
      ['descripcion', 'Descripción', 'Cuéntanos sobre tu taller'],
      ['servicios', 'Servicios y especialidades', 'Muebles, autos, barcos, restaurantes…'],
    ],
  },
  {
    titulo: 'Contacto',
    campos: [
      ['telefono', 'Teléfono', '+52 555 123 4567'],
      ['whatsapp', 'WhatsApp', 'Incluye el código de país'],
      ['email', 'Correo del negocio', 'hola@tapiceriasanjose.example'],
      ['web', 'Sitio web', 'https://tapiceriasanjose.example'],
    ],
  },
  {
    titulo: 'Ubicación y atención',
    campos: [
      ['direccion', 'Dirección', 'Calle, número y local'],
      ['ciudad', 'Ciudad', 'Ciudad'],
      ['estado', 'Estado / provincia', 'Estado o provincia'],
      ['codigo_postal', 'Código postal', 'Código postal'],
      ['pais', 'País', 'País'],
      ['horarios', 'Horarios de atención', 'Lun–vie 9:00–18:00 · sáb 9:00–13:00'],
    ],
  },
  {
    titulo: 'Redes sociales',
    campos: [
      ['instagram', 'Instagram', '@tapiceriasanjose o enlace'],
      ['facebook', 'Facebook', 'Nombre de página o enlace'],
    ],
  },
  {
    titulo: 'Datos fiscales',
    campos: [
      ['razon_social', 'Razón social', 'Nombre legal del negocio'],
      ['identificacion_fiscal', 'Identificación fiscal', 'RFC, RUC, NIT, EIN u otro'],
      ['moneda', 'Moneda del negocio *', 'USD, MXN, COP, EUR…'],
    ],
  },
];

/** The form values of a business record: every field is a text. */
export function formularioNegocio(business?: DatosNegocio | null): FormularioNegocio {
  const fields = seccionesNegocio.flatMap(({ campos }) => campos.map(([campo]) => campo));
  return Object.fromEntries(
    fields.map((field) => [field, textOf(business?.[field])]),
  ) as FormularioNegocio;
}
