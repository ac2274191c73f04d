import type { IconName } from '@/core/ui/icon-name';
import { seccionesNegocio } from '@/workshop/business/business';
import type { CampoNegocio, FormularioNegocio } from '@/workshop/business/types';

export type BusinessErrors = Partial<Record<string, string>>;

type Section = {
  name: string;
  detail: string;
  icon: IconName;
  /** The fields shown in this section. A save sends the fields without a section back unchanged. */
  fields: CampoNegocio[];
};

export const IDENTITY: Section = {
  name: 'Negocio',
  detail: 'Nombre, logo y descripción',
  icon: 'storefront-outline',
  fields: ['nombre', 'descripcion'],
};

export const SECTIONS: Section[] = [
  IDENTITY,
  {
    name: 'Contacto y sitio web',
    detail: 'Teléfono, correo y dominio',
    icon: 'mail-outline',
    fields: ['telefono', 'whatsapp', 'email', 'web'],
  },
  {
    name: 'Ubicación',
    detail: 'Dirección y país',
    icon: 'location-outline',
    fields: ['direccion', 'ciudad', 'estado', 'codigo_postal', 'pais'],
  },
  {
    name: 'Redes sociales',
    detail: 'Instagram y Facebook',
    icon: 'share-social-outline',
    fields: ['instagram', 'facebook'],
  },
];

const FIELDS = seccionesNegocio.flatMap(({ campos }) => campos);

/** A field's label and placeholder. Both are empty for a field that only the server knows. */
export function textsOf(field: string) {
  const [, label = '', placeholder = ''] = FIELDS.find(([campo]) => campo === field) ?? [];
  return { label, placeholder };
}

/** Validates the business record. Returns the error messages, keyed by field. */
export function checkBusiness({ nombre, moneda }: FormularioNegocio): BusinessErrors {
  return {
    ...(!nombre.trim() && { nombre: 'Escribe el nombre de tu negocio.' }),
    ...(!/^[A-Z]{3}$/.test(moneda.trim()) && {
      moneda: 'Escribe el código de 3 letras, por ejemplo MXN.',
    }),
  };
}
