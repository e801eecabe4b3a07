import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { Wheel } from '@/components/kit/Wheel/Wheel';

export type VTPickerProps = {
  selectedValue?: string;
  onValueChange: (value: string) => void;
  pickerData: readonly string[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A wheel of texts; nothing is drawn before a value is known. With the same handler each time it turns alone. */
export const VTPicker = memo(({ selectedValue, onValueChange, pickerData, style, testID }: VTPickerProps) =>
  selectedValue ? (
    <VTView style={[{ width: 90, alignItems: 'center' }, style]} testID={testID}>
      <Wheel values={pickerData} selected={selectedValue} onTurn={onValueChange} height={130} width={90} />
    </VTView>
  ) : null,
);
