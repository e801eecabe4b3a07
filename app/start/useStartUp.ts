// What runs once while the splash screen is up, and when it may go.
import { useEffect, useState } from 'react';
import { Colors } from '@/components/theme/Colors';
import { isTablet } from '@/components/theme/metrics';
import { checkDeviceIntegrity } from '@/core/phone/deviceIntegrity';
import { rotateLock } from '@/core/phone/orientation';
import { hideSplash } from '@/core/phone/splash';
import { setNavigationBarColour } from '@/core/phone/statusBar';
import { fetchFonts } from './fetchFonts';

// The first drawing with the fonts is on screen by then.
const splashPauseMs = 50;

export const useStartUp = () => {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    // Without its fonts the app is drawn in the system's, which is better than not at all.
    const fonts = fetchFonts().catch(error => console.warn('Fetch fonts error:', error));
    if (!isTablet) rotateLock();
    setNavigationBarColour(Colors.backgroundSecondary);
    let timer: ReturnType<typeof setTimeout> | undefined;
    void Promise.all([fonts, checkDeviceIntegrity()]).then(() => {
      timer = setTimeout(() => {
        hideSplash();
        setIsReady(true);
      }, splashPauseMs);
    });
    return () => clearTimeout(timer);
  }, []);
  return isReady;
};
