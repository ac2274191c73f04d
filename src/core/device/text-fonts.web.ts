import { Montserrat_400Regular } from '@expo-google-fonts/montserrat/400Regular';
import { Montserrat_600SemiBold } from '@expo-google-fonts/montserrat/600SemiBold';
import { Montserrat_700Bold } from '@expo-google-fonts/montserrat/700Bold';
import { Montserrat_800ExtraBold } from '@expo-google-fonts/montserrat/800ExtraBold';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { useFonts } from 'expo-font';

/** The ones that app.config.ts builds into the phone's app. */
const FONTS = {
  Montserrat_400Regular,
  Montserrat_600SemiBold,
  Montserrat_700Bold,
  Montserrat_800ExtraBold,
  Poppins_400Regular,
  Poppins_500Medium,
  Poppins_600SemiBold,
};

// Like the phone, and unlike most browsers, a text takes its weight from its font alone.
document.documentElement.style.setProperty('font-synthesis-weight', 'none');

export function useTextFonts(): boolean {
  const [loaded, failure] = useFonts(FONTS);
  // A font that can't be had is no reason to keep the app shut: the system's font stands in.
  return loaded || !!failure;
}
