/** The designs that a workshop can choose for its documents. */
export const MODELS = [
  'clasico',
  'moderno',
  'minimalista',
  'industrial',
  'elegante',
  'compacto',
] as const;
export type Model = (typeof MODELS)[number];
