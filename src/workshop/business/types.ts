import type { Buzon } from '@/workshop/mail/types';

/** The workshop's business record as forms edit it: every field is a text. */
export type FormularioNegocio = Record<CampoNegocio, string>;

export type CampoNegocio =
  | 'nombre'
  | 'responsable'
  | 'descripcion'
  | 'servicios'
  | 'telefono'
  | 'whatsapp'
  | 'email'
  | 'web'
  | 'direccion'
  | 'ciudad'
  | 'estado'
  | 'codigo_postal'
  | 'pais'
  | 'horarios'
  | 'instagram'
  | 'facebook'
  | 'razon_social'
  | 'identificacion_fiscal'
  | 'moneda';

/** The workshop's business record as the server sends it. */
export type DatosNegocio = { [Campo in CampoNegocio]?: string | null } & {
  logo_url?: string | null;
  portada_url?: string | null;
  /** The workshop's own web domain, once it has one. */
  dominio?: string | null;
  buzones?: Buzon[] | null;
};
