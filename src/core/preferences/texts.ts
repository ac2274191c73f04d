import { createContext, use } from 'react';

import type { Language } from './types';

/**
 * The member's language. A context, because there are too many labels for each to subscribe to the
 * preferences query.
 */
export const LanguageContext = createContext<Language>('es');

/**
 * True around content that exists only in Spanish. Labels inside it stay Spanish as well, to avoid
 * a mix of languages.
 */
export const SpanishOnly = createContext(false);

/**
 * Returns the workshop's translator. Pass it a whole Spanish text, exactly as it stands in the
 * table.
 */
export function useTextos(): (text: string) => string {
  const language = use(LanguageContext);
  const inSpanish = use(SpanishOnly) || language !== 'en';
  return (text) => (inSpanish ? text : inEnglish(text));
}

/** A text that isn't in the table stays Spanish. */
function inEnglish(text: string): string {
  return Object.hasOwn(ENGLISH, text) ? ENGLISH[text]! : text;
}

const ENGLISH: Record<string, string> = {
  // Texts of the business settings
  'Configuración del negocio': 'Business settings',
  'Identidad del negocio': 'Business identity',
  'Nombre comercial *': 'Business name *',
  Responsable: 'Contact person',
  Descripción: 'Description',
  'Servicios y especialidades': 'Services and specialties',
  Contacto: 'Contact',
  Teléfono: 'Phone',
  'Correo del negocio': 'Business email',
  'Sitio web': 'Website',
  'Ubicación y atención': 'Location and opening hours',
  Dirección: 'Address',
  Ciudad: 'City',
  'Estado / provincia': 'State / province',
  'Código postal': 'Postal code',
  País: 'Country',
  'Horarios de atención': 'Opening hours',
  'Redes sociales': 'Social media',
  'Datos fiscales': 'Tax details',
  'Razón social': 'Legal business name',
  'Identificación fiscal': 'Tax ID',
  'Moneda del negocio *': 'Business currency *',
  'Guardar datos del negocio': 'Save business details',
  'Datos del negocio guardados.': 'Business details saved.',
  'Revisa los campos marcados.': 'Check the highlighted fields.',
  Reintentar: 'Retry',
  'No se pudieron cargar los datos del negocio.': 'Could not load business details.',
  'Completa los datos de tu taller. Esta información es privada y no modifica tu ficha pública del directorio.':
    'Enter your workshop details. This information is private and does not change your public directory listing.',
  'Escribe el nombre de tu negocio.': 'Enter your business name.',
  'Escribe el código de 3 letras, por ejemplo MXN.': 'Enter the 3-letter code, for example USD.',
  'No se pudo guardar. Tus cambios siguen aquí; vuelve a intentarlo.':
    'Could not save. Your changes are still here; please try again.',

  // Section names
  Clientes: 'Customers',
  Cotizaciones: 'Quotes',
  Trabajos: 'Jobs',
  Agenda: 'Calendar',
  Cobros: 'Payments',
  'Diseño 3D y CNC': '3D design and CNC',

  // Buttons and labels that all screens share
  Nuevo: 'New',
  Guardar: 'Save',
  Cancelar: 'Cancel',

  // Texts about clients
  'Editar cliente': 'Edit customer',
  'Nuevo cliente': 'New customer',
  Nombre: 'Name',
  Correo: 'Email',
  Notas: 'Notes',

  // Texts of empty lists
  'Todavía no tienes clientes.': 'No customers yet.',
  'Todavía no hay cotizaciones.': 'No quotes yet.',
  'No tienes nada agendado.': 'Nothing scheduled yet.',
  'Todavía no hay cobros anotados.': 'No payments recorded yet.',
  'Todavía no has pedido ningún diseño.': 'No design requests yet.',
  'No hay trabajos todavía.': 'No jobs yet.',

  // Texts about appointments
  'Editar cita': 'Edit appointment',
  'Nueva cita': 'New appointment',
  'Qué es': 'Title',
  'Fecha (aaaa-mm-dd)': 'Date (yyyy-mm-dd)',

  // Texts about jobs, which the workshop does for its clients
  'Editar trabajo': 'Edit job',
  'Nuevo trabajo': 'New job',
  Trabajo: 'Job',
  Detalle: 'Details',
  Precio: 'Price',
  'Entrega (aaaa-mm-dd)': 'Delivery (yyyy-mm-dd)',
  Estado: 'Status',

  // Texts about quotes
  Título: 'Title',
  Cantidad: 'Quantity',
  'Editar cotización': 'Edit quote',
  'Nueva cotización': 'New quote',

  // Texts about payments
  'Editar cobro': 'Edit payment',
  'Nuevo cobro': 'New payment',
  Monto: 'Amount',
  Método: 'Method',
  'Pagado el (aaaa-mm-dd)': 'Paid on (yyyy-mm-dd)',

  // Texts about design requests
  'Pedir diseño': 'Request design',
  Pieza: 'Item',
  'Qué necesitas': 'What do you need?',
  Alto: 'Height',
  Ancho: 'Width',
  Fondo: 'Depth',
  Unidad: 'Unit',
  Detalles: 'Details',
};
