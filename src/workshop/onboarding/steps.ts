/**
 * Holds the titles and subtitles of the setup steps, in the order in which they are shown.
 */
type Step = { title: string; subtitle: string; optional?: boolean };

/**
 * The index is the step number: `LAST_STEP` must equal the last one, 5, and `StepFields` chooses
 * its inputs by it. `optional` adds a skip button.
 */
export const STEPS: readonly Step[] = [
  { title: 'Dale nombre a tu negocio', subtitle: 'Aquí empieza una nueva etapa de tu oficio.' },
  {
    title: 'Ponle tu sello',
    subtitle: 'Tu logotipo le da identidad a tu negocio.',
    optional: true,
  },
  {
    title: '¿Dónde está tu negocio?',
    subtitle: 'Para tus documentos y datos de contacto.',
    optional: true,
  },
  {
    title: 'Un número para conectar',
    subtitle: 'Agrega el teléfono de tu negocio con el código de país.',
    optional: true,
  },
  { title: '¿En qué moneda trabajas?', subtitle: 'Tus cotizaciones y cobros usarán esta moneda.' },
  {
    title: 'Tu dominio y correo profesional',
    subtitle: 'Elige tu dominio y crearemos el buzón admin@ para tu negocio.',
  },
];
