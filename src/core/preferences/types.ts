export type Idioma = 'es' | 'en';

export type Preferencias = {
  idioma: Idioma;
  zona_horaria: string;
  tema?: string;
};
