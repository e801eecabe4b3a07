import { memo, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { VTFastImage } from '@/components/kit/VTFastImage/VTFastImage';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { getAspectRatioSize } from '@/core/utils/numbers';

// Fills the width of the window in portrait, its height in landscape.
export const GalleryImage = memo(({ uri }: { uri: string }) => {
  const { width, height } = useWindowDimensions();
  const [aspectRatio, setAspectRatio] = useState(1);
  const [isLoading, setIsLoading] = useState(true);
  const size = getAspectRatioSize(height > width ? { aspectRatio, width } : { aspectRatio, height });
  return (
    <VTView style={styles.centre}>
      <VTFastImage
        source={{ uri }}
        contentFit="contain"
        style={[size, styles.inside]}
        onLoad={({ source }) => source.height > 0 && setAspectRatio(source.width / source.height)}
        onLoadEnd={() => setIsLoading(false)}
      />
      {isLoading ? <VTSpinner size="large" style={styles.spinner} /> : null}
    </VTView>
  );
});

const styles = StyleSheet.create({
  centre: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  // The header and the strip take their part of the window.
  inside: { maxWidth: '100%', maxHeight: '100%' },
  spinner: { position: 'absolute' },
});
