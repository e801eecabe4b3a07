import { StyleSheet } from 'react-native';
import { VTNumberInput } from '@/components/kit/VTNumberInput/VTNumberInput';
import type { TextInputComponent } from '@/components/kit/VTTextInput/VTTextInput';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import type { NumberRange } from '@/core/utils/ranges';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { TATestIDs } from '../testIds';

interface AxisRangeSelectorProps {
  title: string;
  axis: 'X' | 'Y';
  range: NumberRange | null;
  setRange: (range: NumberRange) => void;
  rangeLimit: NumberRange | null;
  TextInputComponent?: TextInputComponent;
  isDisabled: boolean;
  isChartError: boolean;
  onResetZoom: () => void;
  /** Called when the user leaves a field. From then on the range is the user's own. */
  onRangeChange: () => void;
}

export const AxisRangeSelector = (props: AxisRangeSelectorProps) => {
  const { title, axis, range, setRange, rangeLimit, isDisabled, isChartError, onRangeChange } = props;
  const idOf = (part: string) => convertToUpperCaseAndReplace(`${TATestIDs.CHART_CUSTOMIZATIONS}/${title}${part}`);
  const shared = {
    labelToTheSide: true,
    acceptDecimal: true,
    decimalPlacesAllowed: 4,
    disabled: !range || isDisabled,
    isLoading: !range && !isChartError,
    CustomTextInput: props.TextInputComponent,
    onBlur: onRangeChange,
    viewStyle: styles.limit,
  };
  // The keys make new fields for each value: an emptied field returns to its first value, which has to be the present
  // one.
  return (
    <VTView>
      <VTText fontWeight="medium">{title}</VTText>
      <VTHStack style={styles.row}>
        <VTNumberInput
          key={`min ${range?.min}`}
          {...shared}
          labelText="Min: "
          inputValue={isChartError ? 0 : range?.min}
          setInputValueNum={min => range && min !== range.min && setRange({ ...range, min })}
          minValue={rangeLimit?.min ?? 0}
          maxValue={range?.max ?? 0}
          testID={idOf('/INPUT_MIN')}
        />
        <VTNumberInput
          key={`max ${range?.max}`}
          {...shared}
          labelText="Max: "
          inputValue={isChartError ? 0 : range?.max}
          setInputValueNum={max => range && max !== range.max && setRange({ ...range, max })}
          minValue={range?.min ?? 0}
          maxValue={rangeLimit?.max}
          testID={idOf('/INPUT_MAX')}
        />
        <VTTooltipButton
          tooltip={`Reset ${axis} axis-range`}
          iconButtonProps={{
            iconType: 'MaterialCommunityIcons',
            iconName: 'restore',
            iconColor: Colors.primaryVariant,
          }}
          size={24}
          disabled={isChartError || isDisabled}
          onPress={props.onResetZoom}
          testID={idOf('/BTN_RESET_ZOOM')}
        />
      </VTHStack>
    </VTView>
  );
};

const styles = StyleSheet.create({ row: { alignItems: 'center', gap: 12 }, limit: { flex: 1 } });
