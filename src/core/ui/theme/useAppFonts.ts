import { Roboto_400Regular } from '@expo-google-fonts/roboto/400Regular';
import { Roboto_400Regular_Italic } from '@expo-google-fonts/roboto/400Regular_Italic';
import { Roboto_500Medium } from '@expo-google-fonts/roboto/500Medium';
import { Roboto_700Bold } from '@expo-google-fonts/roboto/700Bold';
import { Roboto_700Bold_Italic } from '@expo-google-fonts/roboto/700Bold_Italic';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useFonts } from 'expo-font';
import { fonts } from './tokens';

/** Loads letters and icons while the splash, which needs neither, is shown. Nothing waits for them. */
export function useAppFonts(): void {
  useFonts({
    [fonts.regular]: Roboto_400Regular,
    [fonts.medium]: Roboto_500Medium,
    [fonts.bold]: Roboto_700Bold,
    ...MaterialIcons.font,
    ...FontAwesome.font,
  });
}

/** Loads italic letters when the first are drawn, and tells whether they are there. */
export function useItalics(): boolean {
  const [isLoaded] = useFonts({
    [fonts.italic]: Roboto_400Regular_Italic,
    [fonts.boldItalic]: Roboto_700Bold_Italic,
  });
  return isLoaded;
}
