// A segmented switch between two or three choices; in cycling mode the whole of it is one button.
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { getCircularArrayElement } from '@/core/utils/lists';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { ToggleChoice } from './ToggleChoice';

export type VTToggleButtonProps<Index extends string | number> = {
  // What each choice stands for, in drawing order.
  btnIndices: readonly Index[];
  buttonLabels: readonly string[];
  buttonIconImageSources?: readonly (ImageSourcePropType | undefined)[];
  buttonIconImageStyle?: StyleProp<ImageStyle>;
  selectedIndex?: Index;
  setSelectedIndex: (index: Index) => void;
  disabledButtonIndex?: Index;
  cycleIndexOnPress?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

const ignoreLongPress = () => {};

export const VTToggleButton = <Index extends string | number>(props: VTToggleButtonProps<Index>) => {
  const {
    btnIndices,
    selectedIndex,
    setSelectedIndex,
    disabledButtonIndex,
    cycleIndexOnPress = false,
    testID = '',
  } = props;
  const select = (index: Index | undefined) => {
    VTHapticFeedback.soft();
    if (index !== undefined) setSelectedIndex(index);
  };
  const selectNext = () =>
    select(getCircularArrayElement(btnIndices, btnIndices.findIndex(index => index === selectedIndex) + 1));

  const choices = btnIndices.map((index, place) => (
    <ToggleChoice
      key={index}
      label={props.buttonLabels[place] ?? ''}
      image={props.buttonIconImageSources?.[place]}
      imageStyle={props.buttonIconImageStyle}
      isSelected={index === selectedIndex}
      isDisabled={index === disabledButtonIndex}
      onPress={cycleIndexOnPress ? undefined : () => select(index)}
      style={props.buttonStyle}
      testID={testID}
    />
  ));
  const outline = [styles.pill, props.containerStyle];
  if (!cycleIndexOnPress) return <VTView style={outline}>{choices}</VTView>;
  const cycleId = `${testID}_CYCLE_TOGGLE`;
  return (
    <TouchableOpacity
      activeOpacity={0.9}
      onPress={selectNext}
      onLongPress={ignoreLongPress}
      style={outline}
      testID={cycleId}
      accessibilityLabel={cycleId}
      accessibilityRole="button"
    >
      {choices}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignSelf: 'center',
    height: 34,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: Colors.primaryVariant,
    backgroundColor: Colors.background,
  },
});
