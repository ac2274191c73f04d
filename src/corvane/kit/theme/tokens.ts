/**
 * The colours of the firm's half of the app. It is always dark; the themes of the members' half
 * don't apply to it.
 */
export const colors = {
  brand: '#FFFFFF',
  brandSecondary: '#E5E5E5',
  brandAccent: '#FFFFFF',
  bg: '#000000',
  surface1: '#0A0A0A',
  surface2: '#121212',
  surface3: '#1C1C1E',
  surface4: '#2A2A2A',
  text: '#FFFFFF',
  textSecondary: 'rgba(255,255,255,0.72)',
  textMuted: 'rgba(255,255,255,0.45)',
  textTertiary: 'rgba(255,255,255,0.55)',
  placeholder: 'rgba(255,255,255,0.35)',
  onBrand: '#000000',
  borderSubtle: 'rgba(255,255,255,0.12)',
  border: 'rgba(255,255,255,0.18)',
  borderStrong: 'rgba(255,255,255,0.30)',
  success: '#34C38F',
  warning: '#F59E0B',
  danger: '#EF4444',
  info: '#9CA3AF',
  neutral: '#9CA3AF',
} as const;

/** Font families. Android draws their text too high if it has no `lineHeight`. */
export const fonts = {
  regular: 'Poppins_400Regular',
  medium: 'Poppins_500Medium',
  semibold: 'Poppins_600SemiBold',
} as const;

export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 } as const;

export const radius = { sm: 8, md: 12, lg: 16, xl: 20 } as const;

/** The space that scrolling screens leave free below their content, in dp. */
export const tabBarSpace = 112;
