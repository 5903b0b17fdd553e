import { Roboto_400Regular } from '@expo-google-fonts/roboto/400Regular';
import { Roboto_500Medium } from '@expo-google-fonts/roboto/500Medium';
import { Roboto_700Bold } from '@expo-google-fonts/roboto/700Bold';
import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { fonts } from './tokens';

const longestWait = 1500;

/** True when the app may be drawn: the fonts are there, have failed, or have taken too long. */
export function useAppFonts(): boolean {
  const [loaded, failure] = useFonts({
    [fonts.regular]: Roboto_400Regular,
    [fonts.medium]: Roboto_500Medium,
    [fonts.bold]: Roboto_700Bold,
  });
  const [waitedEnough, setWaitedEnough] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWaitedEnough(true), longestWait);
    return () => clearTimeout(timer);
  }, []);
  return loaded || failure !== null || waitedEnough;
}
