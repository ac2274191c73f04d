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

/** How the workshop's documents look. What else the server keeps there goes back to it unchanged. */
export type DisenoDocumentos = {
  modelo: Modelo;
  color?: string | null;
  /** Stands at the foot of each page. */
  pie: string | null;
};

export const isColor = (text: unknown): text is string =>
  typeof text === 'string' && /^#[\da-f]{6}$/i.test(text);
