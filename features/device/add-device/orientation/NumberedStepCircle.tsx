import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

export const numberedStepCircleWidth = 32;

export const NumberedStepCircle = ({ stepNumber }: { stepNumber: number }) => (
  <VTView style={styles.outer}>
    <VTView style={styles.inner}>
      <VTText fontSize="h5" fontWeight="semiBold" color={Colors.secondaryText}>
        {stepNumber}
      </VTText>
    </VTView>
  </VTView>
);

const styles = StyleSheet.create({
  outer: {
    width: numberedStepCircleWidth,
    height: numberedStepCircleWidth,
    borderRadius: numberedStepCircleWidth / 2,
    borderWidth: 1.5,
    borderColor: Colors.primaryVariant,
    backgroundColor: Colors.background,
    alignItems: 'center',
    justifyContent: 'center',
  },
  inner: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primaryVariant,
  },
});
