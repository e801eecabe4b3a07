// Hour and minute on two wheels, with a 24-hour face as the fixed locale (en_GB) writes it.
import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Wheel } from '@/components/kit/Wheel/Wheel';
import { Colors } from '@/components/theme/Colors';
import { isSmallDevice } from '@/components/theme/metrics';
import { withinLimits } from './range';

export type VTTimePickerProps = {
  initialDate: Date;
  onTimeChange: (date: Date) => void;
  minDate?: Date;
  maxDate?: Date;
  customStyle?: StyleProp<ViewStyle>;
  // What the wheels fade into.
  backgroundColor?: string;
  testID?: string;
};

const size = Platform.OS === 'android' ? { width: 250, height: 80 } : { width: 200, height: 130 };
const numbersBelow = (count: number) =>
  Array.from({ length: count }, (_number, value) => String(value).padStart(2, '0'));
const hours = numbersBelow(24);
const minutes = numbersBelow(60);
const farPast = new Date(-8.64e15);
const farFuture = new Date(8.64e15);

export const VTTimePicker = ({
  initialDate,
  onTimeChange,
  minDate = farPast,
  maxDate = farFuture,
  customStyle,
  backgroundColor = Colors.background,
  testID,
}: VTTimePickerProps) => {
  const turn = (hour: number, minute: number) => {
    const wanted = new Date(initialDate);
    wanted.setHours(hour, minute);
    const next = withinLimits(wanted, { min: minDate, max: maxDate });
    if (next.getTime() !== initialDate.getTime()) onTimeChange(next);
  };
  const wheel = { height: size.height, width: size.width / 2 - 12, backgroundColor };
  return (
    <VTView style={[styles.row, size, isSmallDevice && styles.small, customStyle]} testID={testID}>
      <Wheel
        {...wheel}
        label="Hour"
        values={hours}
        selected={hours[initialDate.getHours()]!}
        onTurn={hour => turn(Number(hour), initialDate.getMinutes())}
      />
      <VTText fontSize="h2" fontWeight="semiBold">
        :
      </VTText>
      <Wheel
        {...wheel}
        label="Minute"
        values={minutes}
        selected={minutes[initialDate.getMinutes()]!}
        onTurn={minute => turn(initialDate.getHours(), Number(minute))}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({
  // Beside texts it leaves them their room on narrow phones.
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1 },
  small: { transform: [{ scale: 0.8 }] },
});
