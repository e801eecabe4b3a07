import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTTooltip } from '@/components/kit/VTTooltip/VTTooltip';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { type AlarmStatus, displayableAlarmStatusFullNameMap } from '@/core/records/alarm';
import { alarmStatusColorMap } from '../looks';

/** Names of the icons. */
export const alarmStatusImageMap: Record<AlarmStatus, string> = {
  REVIEW: 'plus',
  NEW: 'bell',
  ACK: 'eye',
  IN_PROGRESS: 'wrench',
  FIXED: 'check-bold',
  FALSE: 'close-thick',
};

/** The statuses that everybody who may change alarms can set, in the order of the buttons. */
export const displayableAlarmStatusMark: readonly AlarmStatus[] = ['FIXED', 'FALSE', 'ACK', 'IN_PROGRESS'];

interface AlarmStatusMarkButtonProps {
  status: AlarmStatus;
  onPress?: (status: AlarmStatus) => void;
  disabled?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
  /** All selected alarms have this status already. */
  greyedOut?: boolean;
  /** Stands beside the status's name instead of in a row. */
  isInEnterReasonDialog?: boolean;
  testID?: string;
}

export const AlarmStatusMarkButton = (props: AlarmStatusMarkButtonProps) => {
  const { status, greyedOut = false, isInEnterReasonDialog, testID } = props;
  const color = greyedOut ? Colors.disabledButton : alarmStatusColorMap[status];
  return (
    <VTView style={!isInEnterReasonDialog && styles.slot}>
      <VTTooltip title={displayableAlarmStatusFullNameMap[status]}>
        <TouchableOpacity
          activeOpacity={0.6}
          disabled={props.disabled || greyedOut}
          onPress={() => props.onPress?.(status)}
          // Neighbours in a row stand 42 apart.
          hitSlop={7}
          style={[styles.circle, commonStyles.shadowStyle, { backgroundColor: color }, props.viewStyle]}
          testID={testID}
          accessibilityLabel={testID}
          accessibilityRole="button"
        >
          <VTIcon
            type="MaterialCommunityIcons"
            name={alarmStatusImageMap[status]}
            size={14}
            color={Colors.secondaryText}
          />
        </TouchableOpacity>
      </VTTooltip>
    </VTView>
  );
};

const styles = StyleSheet.create({
  slot: { maxWidth: 10 },
  circle: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
});
