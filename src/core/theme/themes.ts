import { Platform, type TextStyle } from 'react-native';

/** The platform's default font. On Android its weights only work if `fontFamily` isn't set. */
export const SYSTEM_FONT = Platform.select({ android: undefined, default: 'System' });
/** Android doesn't have Georgia, so use its own serif font. */
const GEORGIA = Platform.select({ android: 'serif', default: 'Georgia' });

/** A theme of the community and the workshop. */
export type Tema = {
  nombre: string;
  dark: boolean;
  bg: string;
  card: string;
  border: string;
  text: string;
  muted: string;
  accent: string;
  accentSoft: string;
  onAccent: string;
  radius: number;
  buttonRadius: number;
  /** The fonts for body text, by weight. Omit them to use the platform's default font. */
  bodyFonts?: { regular: string; strong: string; bold: string };
  headingFont?: string;
  headingWeight: TextStyle['fontWeight'];
  titleSize: number;
};

export type ThemeId =
  'original' | 'original_light' | 'noche' | 'industrial' | 'claro' | 'editorial';

export const TEMAS: Record<ThemeId, Tema> = {
  original: {
    nombre: 'Original',
    dark: true,
    bg: '#000000',
    card: '#0E0E10',
    border: '#2B2B2E',
    text: '#F5F5F7',
    muted: '#919196',
    accent: '#CB9A4B',
    accentSoft: '#282116',
    onAccent: '#171109',
    radius: 18,
    buttonRadius: 12,
    headingFont: SYSTEM_FONT,
    headingWeight: '600',
    titleSize: 25,
  },
  original_light: {
    nombre: 'Original Light',
    dark: false,
    bg: '#FFFFFF',
    card: '#F7F7F8',
    border: '#E2E2E5',
    text: '#1C1C1E',
    muted: '#68686D',
    accent: '#946A23',
    accentSoft: '#F5EBD9',
    onAccent: '#FFFFFF',
    radius: 18,
    buttonRadius: 12,
    headingFont: SYSTEM_FONT,
    headingWeight: '600',
    titleSize: 25,
  },
  noche: {
    nombre: 'Noche',
    dark: true,
    bg: '#0B0E17',
    card: '#11151F',
    border: '#2A3346',
    text: '#F3EFE6',
    muted: '#9AA3B2',
    accent: '#CB9A4B',
    accentSoft: '#29231F',
    onAccent: '#1A130A',
    radius: 18,
    buttonRadius: 12,
    bodyFonts: {
      regular: 'Montserrat_400Regular',
      strong: 'Montserrat_600SemiBold',
      bold: 'Montserrat_700Bold',
    },
    headingFont: 'Montserrat_800ExtraBold',
    headingWeight: '800',
    titleSize: 30,
  },
  industrial: {
    nombre: 'Industrial',
    dark: true,
    bg: '#17191B',
    card: '#222528',
    border: '#393D40',
    text: '#F4F4F1',
    muted: '#ABAFAF',
    accent: '#E5E7E4',
    accentSoft: '#34393B',
    onAccent: '#17191B',
    radius: 4,
    buttonRadius: 4,
    headingFont: SYSTEM_FONT,
    headingWeight: '800',
    titleSize: 30,
  },
  claro: {
    nombre: 'Claro',
    dark: false,
    bg: '#FFFFFF',
    card: '#F3F4F5',
    border: '#DDE0E3',
    text: '#171A1D',
    muted: '#626970',
    accent: '#22282D',
    accentSoft: '#E9ECEF',
    onAccent: '#FFFFFF',
    radius: 22,
    buttonRadius: 22,
    headingFont: SYSTEM_FONT,
    headingWeight: '700',
    titleSize: 30,
  },
  editorial: {
    nombre: 'Editorial',
    dark: false,
    bg: '#F7F6F2',
    card: '#FFFFFF',
    border: '#DDDCD5',
    text: '#242522',
    muted: '#696B64',
    accent: '#30362E',
    accentSoft: '#EAECE5',
    onAccent: '#FFFFFF',
    radius: 8,
    buttonRadius: 6,
    headingFont: GEORGIA,
    headingWeight: '400',
    titleSize: 36,
  },
};

/** The theme of shared components in the firm's half, which has its own black and white. */
export const FIRM_THEME: Tema = {
  ...TEMAS.original,
  card: '#121212',
  border: '#2E2E2E',
  text: '#FFFFFF',
  muted: '#B8B8B8',
  accent: '#FFFFFF',
  accentSoft: '#2A2A2A',
  onAccent: '#000000',
  radius: 16,
  bodyFonts: {
    regular: 'Poppins_400Regular',
    strong: 'Poppins_500Medium',
    bold: 'Poppins_600SemiBold',
  },
  headingFont: 'Poppins_600SemiBold',
  headingWeight: 'normal',
};

/** The colour for errors and destructive actions. */
export const dangerColor = ({ dark }: Tema): string => (dark ? '#FF8A82' : '#B3261E');

/** Returns the id if it names a theme, or else the id of the default theme. */
export function temaValido(id: string | null | undefined): ThemeId {
  return id && Object.hasOwn(TEMAS, id) ? (id as ThemeId) : 'industrial';
}
