/**
 * A member's settings: language, time zone and an optional theme.
 */
export type Language = 'es' | 'en';

export type Preferencias = {
  idioma: Language;
  zona_horaria: string;
  tema?: string;
};
