// Looks like the splash screen, so that nobody sees one give way to the other.
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTFastImage } from '@/components/kit/VTFastImage/VTFastImage';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

// A session that is found at once never shows that it was looked for.
const openingPauseMs = 50;

const useOpenedLater = (isWanted: boolean) => {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => setIsOpen(true), openingPauseMs);
    return () => {
      clearTimeout(timer);
      setIsOpen(false);
    };
  }, [isWanted]);
  return isOpen;
};

export const PostSplashScreenLoader = ({ showConfigLoader = false }: { showConfigLoader?: boolean }) => {
  const { width, height } = useWindowDimensions();
  const isOpen = useOpenedLater(showConfigLoader);
  const side = Math.min(width, height);
  return (
    <VTView style={styles.page}>
      <VTFastImage
        source={pictures.splash_small as number}
        style={{ width: side, height: side }}
        contentFit="contain"
        priority="high"
      />
      <VTCollapsible isOpen={isOpen}>
        <VTView style={styles.waiting}>
          <VTSpinner size={24} color={Colors.primary} />
          <VTText fontSize="h4" color={Colors.backgroundQuaternary} style={styles.text}>
            Checking Authentication
          </VTText>
        </VTView>
      </VTCollapsible>
    </VTView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.backgroundSecondary },
  waiting: { alignItems: 'center' },
  text: { marginTop: 20 },
});
