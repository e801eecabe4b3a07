/*
 * Draws the two buttons that step through the widgets. They know no position of their own: the
 * caller supplies both handlers and says when an end is reached, which disables the button leading
 * past it. The kind of device decides the layout and the arrows together, so that they point the
 * way the buttons are arranged: left and right in a row on tablets, up and down in a column
 * otherwise.
 */
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CircleChartButton } from '@/components/kit/ChartButtons/CircleChartButton';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTView } from '@/components/kit/VTView/VTView';
import { isTablet } from '@/components/theme/metrics';
import { Colors } from '@/components/theme/Colors';
import { DashboardScreenTestIDs as Ids } from '../testIds';
import type { WidgetSteps } from '../widgets/DashboardWidgetsView';

/** Sets the buttons of the dashboard off from whatever lies below them. */
export const outlinedButton = { padding: 4, borderWidth: 1, borderColor: Colors.background };

/**
 * Takes its handlers from the type that the widgets view exposes through its ref, so both sides
 * keep the same names.
 */
interface WidgetButtonsProps extends WidgetSteps {
  isFirst: boolean;
  isLast: boolean;
}

/**
 * The direction completes the icon's name, as in "chevron-left". The union type keeps out words
 * that would make another name.
 */
const arrow = (direction: 'up' | 'down' | 'left' | 'right') => (
  <VTIcon type="MaterialCommunityIcons" name={`chevron-${direction}`} size={24} color={Colors.background} />
);

/** Beside the widget on phones, below it on tablets. */
export const WidgetButtons = ({ isFirst, isLast, onPrevWidgetPress, onNextWidgetPress }: WidgetButtonsProps) => {
  // Only the row adds this inset, since it lies along the bottom edge of the screen; the column
  // keeps a fixed margin instead.
  const { bottom } = useSafeAreaInsets();
  return (
    <VTView style={isTablet ? [styles.row, { paddingBottom: bottom }] : styles.column}>
      <CircleChartButton
        tooltipTitle="Previous Widget"
        customBtnIcon={arrow(isTablet ? 'left' : 'up')}
        touchableStyle={outlinedButton}
        onPress={onPrevWidgetPress}
        disabled={isFirst}
        testID={Ids.BTN_PREVIOUS_WIDGET}
      />
      <CircleChartButton
        tooltipTitle="Next Widget"
        customBtnIcon={arrow(isTablet ? 'right' : 'down')}
        touchableStyle={outlinedButton}
        onPress={onNextWidgetPress}
        disabled={isLast}
        testID={Ids.BTN_NEXT_WIDGET}
      />
    </VTView>
  );
};

/**
 * The automatic top margin takes up the free space and moves the column to the lower end of its
 * panel. In the row, the buttons sit at opposite sides, 25 points from the edges.
 */
const styles = StyleSheet.create({
  column: { gap: 20, marginTop: 'auto', marginBottom: 40 },
  row: { flexDirection: 'row', justifyContent: 'space-between', width: '100%', paddingHorizontal: 25 },
});
