import { View } from 'react-native';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { keepFieldFocus } from './keepFieldFocus';
import { textInputStyles } from './textInputStyles';

type PasswordEyeProps = { isHidden: boolean; onToggle: () => void; testID?: string };

export const PasswordEye = ({ isHidden, onToggle, testID }: PasswordEyeProps) => {
  const press = () => {
    if (isHidden) VTHapticFeedback.soft();
    else VTHapticFeedback.light();
    onToggle();
  };
  return (
    <View {...keepFieldFocus} style={textInputStyles.eye}>
      <VTIconButton
        icon={isHidden ? 'eye' : 'eye-off'}
        iconColor={Colors.darkGrey}
        onPress={press}
        testID={testID && `${testID}/BTN_EYE`}
      />
    </View>
  );
};
