import { Montserrat_400Regular } from '@expo-google-fonts/montserrat/400Regular';
import { Montserrat_600SemiBold } from '@expo-google-fonts/montserrat/600SemiBold';
import { Montserrat_700Bold } from '@expo-google-fonts/montserrat/700Bold';
import { Montserrat_800ExtraBold } from '@expo-google-fonts/montserrat/800ExtraBold';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { useFonts } from 'expo-font';

/** The same fonts that app.config.ts builds into the phone's app. */
const FONTS = {
  Montserrat_400Regular,
  Montserrat_600SemiBold,
  Montserrat_700Bold,
  Montserrat_800ExtraBold,
  Poppins_400Regular,
  Poppins_500Medium,
  Poppins_600SemiBold,
};

// Turn off synthetic bold, so that weight comes from the font file alone, as on the phone.
document.documentElement.style.setProperty('font-synthesis-weight', 'none');

export function useTextFonts(): boolean {
  const [loaded, failure] = useFonts(FONTS);
  // If a font fails to load, start anyway with the system font.
  return loaded || !!failure;
}
