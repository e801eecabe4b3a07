// The label that rests on an empty field and floats above a used one.
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { type FontWeightToken, getFontFamily, getFontSize } from '@/components/theme/fonts';
import { expandCollapseAnimationDuration } from '@/core/config/constants';

type AnimatedTopLabelProps = {
  fieldLabel: string;
  isFieldFocused: boolean;
  isFieldValueNonEmpty: boolean;
  fieldDefaultValueNonEmpty: boolean;
  isFieldDisabled?: boolean;
};

const weightOf = (props: AnimatedTopLabelProps): FontWeightToken => {
  if (props.isFieldFocused) return 'semiBold';
  return props.isFieldValueNonEmpty || props.isFieldDisabled ? 'medium' : 'light';
};

export const AnimatedTopLabel = (props: AnimatedTopLabelProps) => {
  const isFloated = props.isFieldFocused || props.isFieldValueNonEmpty || props.fieldDefaultValueNonEmpty;
  const [position] = useState(() => new Animated.Value(props.isFieldValueNonEmpty ? 1 : 0));

  useEffect(() => {
    // Size and colour can't be moved by the platform's own animation thread.
    const move = Animated.timing(position, {
      toValue: isFloated ? 1 : 0,
      duration: expandCollapseAnimationDuration,
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [isFloated, position]);

  const between = <Value extends number | string>(resting: Value, floated: Value) =>
    position.interpolate<Value>({ inputRange: [0, 1], outputRange: [resting, floated] });

  return (
    <Animated.Text
      numberOfLines={1}
      style={[
        styles.label,
        {
          top: between(34, 15),
          fontFamily: getFontFamily(weightOf(props)),
          fontSize: between(getFontSize('h3'), getFontSize('h5')),
          color: between<string>(Colors.disabledText, props.isFieldDisabled ? Colors.disabledText : Colors.primaryText),
        },
      ]}
    >
      {props.fieldLabel}
    </Animated.Text>
  );
};

// The label lies over the field and lets touches through to it.
const styles = StyleSheet.create({ label: { position: 'absolute', start: 0, end: 0, pointerEvents: 'none' } });
