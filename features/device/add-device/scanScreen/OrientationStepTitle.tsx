import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { getOrientationStepTitle, type SensorOrientation } from '@/core/records/orientation';

interface OrientationStepTitleProps {
  deviceOrientation?: SensorOrientation;
  onEditPress: () => void;
  isLocked?: boolean;
}

const Pencil = ({ color }: { color: string }) => (
  <VTIcon type="MaterialCommunityIcons" name="pencil-outline" size={20} color={color} />
);

export const OrientationStepTitle = ({ deviceOrientation, onEditPress, isLocked }: OrientationStepTitleProps) => (
  <VTHStack style={styles.row}>
    <VTText style={styles.text}>{getOrientationStepTitle(deviceOrientation)}</VTText>
    <VTIconButton
      icon={Pencil}
      iconColor={Colors.primary}
      style={styles.button}
      onPress={onEditPress}
      disabled={isLocked}
      testID="FEATURES/DEVICE/ADD_DEVICE/SCAN/BTN_EDIT_ORIENTATION"
    />
  </VTHStack>
);

const styles = StyleSheet.create({
  row: { flex: 1, alignItems: 'center', paddingStart: 12 },
  text: { flex: 1 },
  button: { width: 42, height: 42, margin: 0 },
});
