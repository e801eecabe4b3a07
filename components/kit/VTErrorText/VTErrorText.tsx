// An error line that unfolds under its field and folds away again.
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

export type VTErrorTextProps = { error?: string | null };

export const VTErrorText = ({ error }: VTErrorTextProps) => {
  const [height] = useState(() => new Animated.Value(0));
  const [contentHeight, setContentHeight] = useState(0);
  // The last error stays readable while its line folds away.
  const [shown, setShown] = useState(error);
  if (error && error !== shown) setShown(error);

  const target = error ? contentHeight : 0;
  useEffect(() => {
    const fold = Animated.timing(height, { toValue: target, duration: expandCollapseAnimationDuration, useNativeDriver: false });
    fold.start(({ finished }) => {
      if (finished && !error) setShown(null);
    });
    return () => fold.stop();
  }, [height, target, error]);

  if (!shown) return null;
  return (
    <Animated.View style={[styles.line, { height }]}>
      <VTView style={styles.content} onLayout={event => setContentHeight(event.nativeEvent.layout.height)}>
        <VTText fontSize="h4" color={Colors.error} numberOfLines={2}>
          {shown}
        </VTText>
      </VTView>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  line: { overflow: 'hidden' },
  content: { position: 'absolute', start: 0, end: 0, paddingTop: 4 },
});
