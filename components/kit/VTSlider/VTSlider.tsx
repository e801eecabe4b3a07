import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { SliderTrack, type SliderTrackProps } from './SliderTrack';

export type VTSliderProps = Omit<SliderTrackProps, 'onValueChange' | 'step'> & {
  step?: number;
  onValueChange: (value: number) => void;
  showValue?: boolean;
  // Decimals of the shown value.
  valuePrecision?: number;
};

export const VTSlider = ({ step = 0, onValueChange, showValue = true, valuePrecision = 0, ...rest }: VTSliderProps) => (
  <VTView style={styles.row}>
    <SliderTrack {...rest} step={step} onValueChange={([value]) => value !== undefined && onValueChange(value)} />
    {showValue ? (
      <VTText fontSize="h3" style={styles.value}>
        {rest.value.toFixed(valuePrecision)}
      </VTText>
    ) : null}
  </VTView>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  value: { minWidth: 25, marginStart: 10, textAlign: 'center' },
});
