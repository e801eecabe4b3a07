// A picture with a spinner until its loading has ended, well or not.
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTFastImage } from '@/components/kit/VTFastImage/VTFastImage';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';

export const LoadingPicture = ({ uri, style }: { uri: string; style: StyleProp<ViewStyle> }) => {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <VTView style={[styles.box, style]}>
      <VTFastImage
        source={{ uri }}
        contentFit="cover"
        responsivePolicy="initial"
        style={StyleSheet.absoluteFill}
        onLoadEnd={() => setIsLoading(false)}
      />
      {isLoading ? <VTSpinner /> : null}
    </VTView>
  );
};

const styles = StyleSheet.create({ box: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' } });
