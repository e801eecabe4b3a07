import { type ComponentType, memo, type Ref, useEffect, useRef } from 'react';
import { type ScrollViewProps, StyleSheet, type ScrollViewInstance } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTSlider } from '@/components/kit/VTSlider/VTSlider';
import type { TextInputComponent } from '@/components/kit/VTTextInput/VTTextInput';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useKeyboard } from '@/components/hooks/useKeyboard';
import { useOrientation } from '@/components/hooks/useOrientation';
import { Colors } from '@/components/theme/Colors';
import { useBridgeField } from '@/components/webview/bridge/bridgeHooks';
import { useAppSelector } from '@/core/store';
import { getVAMasterControllerState } from '../selectors';
import { TATestIDs } from '../testIds';
import { AxisRangeSelector } from './AxisRangeSelector';
import { lineGapLimits, viewDistanceLimits } from './chartConfig';
import { useWaterfallChartSettingsContext, type WaterfallChartSettings } from './WaterfallChartSettingsContext';

interface CustomizationsProps {
  ScrollComponent?: ComponentType<ScrollViewProps & { ref?: Ref<ScrollViewInstance> }>;
  TextInputComponent?: TextInputComponent;
}

type PartProps = { settings: WaterfallChartSettings };

const AxisRanges = ({ settings, TextInputComponent }: PartProps & Pick<CustomizationsProps, 'TextInputComponent'>) => {
  const { bridge, resetXZoom, resetYZoom } = settings;
  const { status } = useAppSelector(getVAMasterControllerState).waterfallDataState;
  const state = useBridgeField(bridge, fields => fields);
  const shared = {
    isDisabled: status === 'INIT' || status === 'ERROR',
    isChartError: status === 'ERROR',
    TextInputComponent,
  };
  return (
    <>
      <AxisRangeSelector
        {...shared}
        title="X-axis range"
        axis="X"
        range={state.xAxisRange}
        setRange={xAxisRange => bridge.setState({ xAxisRange })}
        rangeLimit={state.xAxisRangeLimit}
        onResetZoom={resetXZoom}
        onRangeChange={() => bridge.setState({ isXRangeManuallySet: true })}
      />
      <AxisRangeSelector
        {...shared}
        title="Y-axis range"
        axis="Y"
        range={state.yAxisRange}
        setRange={yAxisRange => bridge.setState({ yAxisRange })}
        rangeLimit={state.yAxisRangeLimit}
        onResetZoom={resetYZoom}
        onRangeChange={() => bridge.setState({ isYRangeManuallySet: true })}
      />
    </>
  );
};

const Sliders = ({ settings: { bridge } }: PartProps) => {
  const lineGap = useBridgeField(bridge, state => state.lineGap);
  const viewDistance = useBridgeField(bridge, state => state.viewDistance);
  const drag = {
    onSlidingStart: () => bridge.setState({ optimizationMode: 'pruned' }),
    onSlidingComplete: () => bridge.setState({ optimizationMode: 'restored' }),
  } as const;
  return (
    <>
      <VTText fontWeight="medium">Line Gap</VTText>
      <VTSlider
        {...drag}
        value={lineGap}
        minimumValue={lineGapLimits.min}
        maximumValue={lineGapLimits.max}
        step={1}
        onValueChange={value => bridge.setState({ lineGap: value })}
      />
      <VTText fontWeight="medium">Perspective distance</VTText>
      <VTSlider
        {...drag}
        value={viewDistance}
        minimumValue={viewDistanceLimits.min}
        maximumValue={viewDistanceLimits.max}
        step={0.1}
        valuePrecision={1}
        onValueChange={value => bridge.setState({ viewDistance: value })}
      />
    </>
  );
};

const Monochrome = ({ settings: { bridge } }: PartProps) => (
  <VTCheckbox
    text="Monochrome blue"
    value={useBridgeField(bridge, state => state.isMonochrome)}
    onValueChange={isMonochrome => bridge.setState({ isMonochrome })}
    testID={`${TATestIDs.CHART_CUSTOMIZATIONS}/SELECT_MONOCHROME_BLUE`}
  />
);

const Divider = () => <VTView style={styles.divider} />;

/** How the waterfall is drawn: nothing of it is fetched or computed anew. */
export const WaterfallChartCustomizations = memo(({ ScrollComponent, TextInputComponent }: CustomizationsProps) => {
  const settings = useWaterfallChartSettingsContext();
  const isPortrait = useOrientation() === 'PORTRAIT';
  const scroll = useRef<ScrollViewInstance>(null);
  const { isKeyboardVisible } = useKeyboard();
  useEffect(() => {
    if (isKeyboardVisible && !isPortrait) scroll.current?.scrollTo({ y: 30 });
  }, [isKeyboardVisible, isPortrait]);
  const content = (
    <VTView style={styles.panel}>
      {isPortrait ? (
        <VTText fontSize="h2" fontWeight="semiBold">
          Chart Customizations
        </VTText>
      ) : null}
      {settings ? <AxisRanges settings={settings} TextInputComponent={TextInputComponent} /> : null}
      <Divider />
      {settings ? <Sliders settings={settings} /> : null}
      <VTButton
        mode="outlined"
        onPress={() => settings?.reset3DView()}
        testID={`${TATestIDs.CHART_CUSTOMIZATIONS}/BTN_RESET_3D`}
      >
        <VTText color={Colors.primaryVariant}>Reset 3D View</VTText>
      </VTButton>
      <Divider />
      {settings ? <Monochrome settings={settings} /> : null}
    </VTView>
  );
  return ScrollComponent ? (
    <ScrollComponent ref={scroll}>{content}</ScrollComponent>
  ) : (
    <VTScrollView scrollEnabled={false}>{content}</VTScrollView>
  );
});

const styles = StyleSheet.create({
  panel: { gap: 10, padding: 16, paddingBottom: 32 },
  divider: { height: 1, backgroundColor: Colors.borderGrey },
});
