/** The designs that a workshop can choose for its documents, and their names in the same order. */
export const MODELOS = [
  'clasico',
  'moderno',
  'minimalista',
  'industrial',
  'elegante',
  'compacto',
] as const;
export const NOMBRES = [
  'Clásico',
  'Moderno',
  'Minimalista',
  'Industrial',
  'Elegante',
  'Compacto',
] as const;
export type Modelo = (typeof MODELOS)[number];

/**
 * The design of the workshop's documents. The server's record may have more fields, which a save
 * sends back unchanged.
 */
export type DisenoDocumentos = {
  modelo: Modelo;
  color?: string | null;
  /** The footer of each page. */
  pie: string | null;
};

export const isColor = (text: unknown): text is string =>
  typeof text === 'string' && /^#[\da-f]{6}$/i.test(text);
