// The row of analysis tools under the event chart; on a phone's side it lies in the chart's top row.
import { memo, type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTNumberInput } from '@/components/kit/VTNumberInput/VTNumberInput';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { Colors } from '@/components/theme/Colors';
import * as types from '@/components/webview/chartPage/messages';
import type { AnalysisToPage, TellAnalysisPage } from '@/components/webview/contracts/analysis';
import { DomainType } from '@/core/config/enums';
import { eventSlidingWindowConfig, nativeEventEmitter } from '@/core/config/events';
import { maxHarmonicsCount, maxPeakCount, minHarmonicsCount, minPeakCount } from '../constants';
import { type ChangeTools, type ChartTools, maxSlidingWindowCount, minSlidingWindowCount } from './chartTools';
import { LockUnlockButton } from './LockUnlockButton';

/**
 * The parent owns the settings. This row displays them, asks for changes through `changeTools`,
 * and passes the resulting values to the chart page through `emit`.
 */
export interface OscilloscopeChartSettingsProps {
  tools: ChartTools;
  /**
   * Called with just the field that changes, so the other settings have to be kept by whoever
   * implements it.
   */
  changeTools: ChangeTools;
  /**
   * Decides how the row scrolls. The groups inside read the orientation themselves, so this should
   * agree with it, or lines and wrapping will not match the container.
   */
  isLandscapeMode: boolean;
  /**
   * Nothing is sent while this is false. When it turns true, the current settings of all tools go
   * out.
   */
  isWVLoaded: boolean;
  /**
   * Must keep its identity between renders. It is an effect dependency, so a new function each
   * time would send every message again.
   */
  emit: TellAnalysisPage;
  domainType: DomainType;
  testID: string;
}

/**
 * Sends the chart page the settings of each tool: whenever they change, and all of them when the page or this row is
 * new.
 */
const useToolMessages = ({ tools, isWVLoaded, emit, domainType }: OscilloscopeChartSettingsProps) => {
  // Tools bound to one domain are reported as off in the other, while the user's own choice stays
  // in `tools` and returns with the domain.
  const isTime = domainType === DomainType.TIME;
  // A hook made inside a hook, which works because the calls below are unconditional and keep
  // their order. Each call must also pass an object with a fixed set of keys in a fixed order,
  // since its values are spread into the dependency list and React expects that list to keep its
  // length.
  const useMessage = <Type extends keyof AnalysisToPage>(
    type: Type,
    data: AnalysisToPage[Type],
    afterwards?: (data: AnalysisToPage[Type]) => void,
  ) =>
    useEffect(() => {
      // The flag is also a dependency, so changes made before the page was ready are not lost: the
      // latest values are sent on loading.
      if (!isWVLoaded) return;
      emit(type, data);
      // Runs only after a message was really sent, so listeners in the app hear nothing before the
      // page is loaded.
      afterwards?.(data);
      // `data` is a new object each time, so its values are compared.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, [isWVLoaded, emit, type, ...Object.values(data)]);

  // With the search on and a count of 5, switching to the time domain sends false and 5. Switching
  // back sends true and 5.
  useMessage(types.typePeakSearchConfig, {
    isEnabled: tools.isPeakSearchEnabled && !isTime,
    count: tools.peakCount,
  });
  // The page is told of a lock only while harmonics are on. Unticking the box therefore releases
  // it there, but the stored lock remains and is sent again when the box is ticked.
  useMessage(types.typeHarmonicsConfig, {
    isEnabled: tools.isHarmonicsEnabled,
    isLocked: tools.isHarmonicsEnabled && tools.isHarmonicsLocked,
    count: tools.harmonicsCount,
  });
  useMessage(types.typeSidebandConfig, {
    isEnabled: tools.isSidebandEnabled,
    isCFLocked: tools.isCarrierFreqLocked,
    isSBLocked: tools.isSidebandLocked,
  });
  // The limits travel with the switch even when it is off, so editing either one sends the whole
  // message.
  useMessage(types.typeYAxisScale, {
    isManualYAxisEnabled: tools.isManualYAxisEnabled,
    minYValue: tools.minYValue,
    maxYValue: tools.maxYValue,
  });
  // The same data is also broadcast inside the app, where the fullscreen banner uses it to judge
  // how dense the chart is. Leaving the time domain sends false to both.
  useMessage(
    types.typeSlidingWindowConfig,
    { isEnabled: tools.isSlidingWindowEnabled && isTime, count: tools.slidingWindowCount },
    data => nativeEventEmitter.emit(eventSlidingWindowConfig, data),
  );
  // The marker locks are sent as stored. Only the switch itself depends on the domain.
  useMessage(types.typeDeltaMarkersConfig, {
    isEnabled: tools.isDeltaMarkersEnabled && isTime,
    initialLocked: tools.isInitialDeltaMarkersLocked,
    finalLocked: tools.isFinalDeltaMarkersLocked,
  });
};

/**
 * Dimming uses the opacity of a disabled lock button, so a line can fade together with the control
 * it leads to.
 */
const Divider = ({ isDimmed }: { isDimmed?: boolean }) => (
  <VTView style={[styles.divider, isDimmed && styles.dimmed]} />
);

interface GroupProps {
  children: ReactNode;
  /**
   * Leaves out the leading line, which would otherwise have nothing before it to separate.
   */
  isFirst?: boolean;
  /**
   * Has an effect in portrait only. In the landscape row the group stays on one line and the row
   * scrolls instead.
   */
  mayWrap?: boolean;
}

/** One tool. In the row of a screen on its side a line parts it from the one before. */
const Group = ({ children, isFirst, mayWrap }: GroupProps) => {
  // Read here rather than passed down, so each group redraws on rotation even when its parent does
  // not.
  const isInRow = useOrientation() === 'LANDSCAPE';
  return (
    <VTHStack style={[styles.group, mayWrap && !isInRow && styles.wrapping]}>
      {isInRow && !isFirst ? <Divider /> : null}
      {children}
    </VTHStack>
  );
};

/**
 * Leaves out `emit` and the page's state: the tools only change settings, and sending is done in
 * one place.
 */
type ToolProps = Pick<OscilloscopeChartSettingsProps, 'tools' | 'changeTools' | 'testID'>;

interface CountProps {
  value: number;
  setValue: (count: number) => void;
  /**
   * A labelled tuple that is unpacked into the two bounds of the input.
   */
  range: readonly [min: number, max: number];
  disabled: boolean;
  testID: string;
}

const Count = ({ value, setValue, range: [minValue, maxValue], disabled, testID }: CountProps) => (
  <VTNumberInput
    labelText="Count"
    labelToTheSide
    dividerVisible
    dividerStyleModifier={styles.countDivider}
    textInputStyle={styles.count}
    inputValue={value}
    setInputValueNum={setValue}
    minValue={minValue}
    maxValue={maxValue}
    disabled={disabled}
    testID={testID}
  />
);

/**
 * The two locks form a chain: Final can be pressed only when the markers are on and Initial is
 * locked. With markers on and Initial open, Final is disabled and appears open whatever its stored
 * value is.
 */
const TimeTools = ({ tools, changeTools, testID }: ToolProps) => (
  <>
    <Group isFirst>
      <VTCheckbox
        text="Sliding Window"
        value={tools.isSlidingWindowEnabled}
        onValueChange={isSlidingWindowEnabled => changeTools({ isSlidingWindowEnabled })}
        testID={`${testID}/CHECK_BOX/SLIDING_WINDOW`}
      />
      <Count
        value={tools.slidingWindowCount}
        setValue={slidingWindowCount => changeTools({ slidingWindowCount })}
        range={[minSlidingWindowCount, maxSlidingWindowCount]}
        disabled={!tools.isSlidingWindowEnabled}
        testID={`${testID}/INPUT_SLIDING_WINDOW_COUNT`}
      />
    </Group>
    <Group>
      <VTCheckbox
        text="Delta Markers"
        value={tools.isDeltaMarkersEnabled}
        onValueChange={isDeltaMarkersEnabled => changeTools({ isDeltaMarkersEnabled })}
        testID={`${testID}/CHECK_BOX/DELTA_MARKERS`}
      />
      <Divider isDimmed={!tools.isDeltaMarkersEnabled} />
      <LockUnlockButton
        text="Initial"
        targetName="initial delta marker"
        isLocked={tools.isInitialDeltaMarkersLocked}
        onPress={isInitialDeltaMarkersLocked => changeTools({ isInitialDeltaMarkersLocked })}
        disabled={!tools.isDeltaMarkersEnabled}
        testID={`${testID}/DELTA_MARKERS/BTN_LOCK_INITIAL`}
      />
      <Divider isDimmed={!tools.isInitialDeltaMarkersLocked} />
      <LockUnlockButton
        text="Final"
        targetName="final delta marker"
        isLocked={tools.isFinalDeltaMarkersLocked}
        onPress={isFinalDeltaMarkersLocked => changeTools({ isFinalDeltaMarkersLocked })}
        disabled={!tools.isDeltaMarkersEnabled || !tools.isInitialDeltaMarkersLocked}
        testID={`${testID}/DELTA_MARKERS/BTN_LOCK_FINAL`}
      />
    </Group>
  </>
);

/**
 * The sideband lock depends on the carrier lock in the same way as the final marker on the initial
 * one. Sidebands lie around a carrier, so the carrier is fixed first.
 */
const Sidebands = ({ tools, changeTools, testID }: ToolProps) => (
  <Group>
    <VTCheckbox
      text="Sidebands"
      value={tools.isSidebandEnabled}
      onValueChange={isSidebandEnabled => changeTools({ isSidebandEnabled })}
      testID={`${testID}/CHECK_BOX/SIDEBANDS`}
    />
    <Divider isDimmed={!tools.isSidebandEnabled} />
    <LockUnlockButton
      text="CF"
      targetName="carrier frequency"
      isLocked={tools.isCarrierFreqLocked}
      onPress={isCarrierFreqLocked => changeTools({ isCarrierFreqLocked })}
      disabled={!tools.isSidebandEnabled}
      testID={`${testID}/SIDEBANDS/BTN_LOCK_CF`}
    />
    <Divider isDimmed={!tools.isCarrierFreqLocked} />
    <LockUnlockButton
      text="SB"
      targetName="sideband frequency"
      isLocked={tools.isSidebandLocked}
      onPress={isSidebandLocked => changeTools({ isSidebandLocked })}
      disabled={!tools.isSidebandEnabled || !tools.isCarrierFreqLocked}
      testID={`${testID}/SIDEBANDS/BTN_LOCK_SF`}
    />
  </Group>
);

/**
 * Shared by both limits so that they accept the same input: signed values with up to four decimal
 * places.
 */
const decimals = { acceptDecimal: true, acceptNegative: true, decimalPlacesAllowed: 4, labelToTheSide: true } as const;

/**
 * Each limit bounds the other, which keeps the minimum from passing the maximum. To move the range
 * from -1 to 2 up to 5 to 8, Max has to be raised to 8 before Min can become 5. The group may wrap
 * because a checkbox and two wide inputs can exceed the width of an upright phone.
 */
const YAxis = ({ tools, changeTools, testID }: ToolProps) => (
  <Group mayWrap>
    <VTCheckbox
      text="Y axis"
      value={tools.isManualYAxisEnabled}
      onValueChange={isManualYAxisEnabled => changeTools({ isManualYAxisEnabled })}
      testID={`${testID}/CHECKBOX/Y_AXIS`}
    />
    <VTNumberInput
      {...decimals}
      labelText="Min: "
      inputValue={tools.minYValue}
      setInputValueNum={minYValue => changeTools({ minYValue })}
      maxValue={tools.maxYValue}
      disabled={!tools.isManualYAxisEnabled}
      viewStyle={styles.limit}
      textInputStyle={styles.limitText}
      testID={`${testID}/Y_AXIS/INPUT_MIN`}
    />
    <VTNumberInput
      {...decimals}
      labelText="Max: "
      inputValue={tools.maxYValue}
      setInputValueNum={maxYValue => changeTools({ maxYValue })}
      minValue={tools.minYValue}
      disabled={!tools.isManualYAxisEnabled}
      viewStyle={styles.limit}
      textInputStyle={styles.limitText}
      testID={`${testID}/Y_AXIS/INPUT_MAX`}
    />
  </Group>
);

/**
 * Whole groups are handed the same props, so a new tool can be added here without further wiring.
 * Its message to the page still has to be added to `useToolMessages`.
 */
const FrequencyTools = (props: ToolProps) => {
  const { tools, changeTools, testID } = props;
  return (
    <>
      <Group isFirst>
        <VTCheckbox
          text="Peak Search"
          value={tools.isPeakSearchEnabled}
          onValueChange={isPeakSearchEnabled => changeTools({ isPeakSearchEnabled })}
          testID={`${testID}/CHECK_BOX/PEAK_SEARCH`}
        />
        <Count
          value={tools.peakCount}
          setValue={peakCount => changeTools({ peakCount })}
          range={[minPeakCount, maxPeakCount]}
          disabled={!tools.isPeakSearchEnabled}
          testID={`${testID}/INPUT_PEAK_SEARCH`}
        />
      </Group>
      <Group>
        <VTCheckbox
          text="Harmonics"
          value={tools.isHarmonicsEnabled}
          onValueChange={isHarmonicsEnabled => changeTools({ isHarmonicsEnabled })}
          testID={`${testID}/CHECK_BOX/HARMONICS`}
        />
        <Divider isDimmed={!tools.isHarmonicsEnabled} />
        <LockUnlockButton
          targetName="harmonics"
          isLocked={tools.isHarmonicsLocked}
          onPress={isHarmonicsLocked => changeTools({ isHarmonicsLocked })}
          disabled={!tools.isHarmonicsEnabled}
          testID={`${testID}/HARMONICS/BTN_LOCK`}
        />
        <Count
          value={tools.harmonicsCount}
          setValue={harmonicsCount => changeTools({ harmonicsCount })}
          range={[minHarmonicsCount, maxHarmonicsCount]}
          disabled={!tools.isHarmonicsEnabled}
          testID={`${testID}/INPUT_HARMONICS`}
        />
      </Group>
      <Sidebands {...props} />
      <YAxis {...props} />
    </>
  );
};

const Settings = (props: OscilloscopeChartSettingsProps) => {
  // Called here and not in the tool lists below, because only one of those is mounted at a time.
  // This way a domain change also tells the page to switch off tools whose controls have just
  // disappeared.
  useToolMessages(props);
  const { isLandscapeMode, domainType } = props;
  // In portrait the view does not scroll and takes only the height of its content. In landscape it
  // becomes a low strip that scrolls sideways. Any domain other than time gets the frequency
  // tools.
  return (
    <VTScrollView
      horizontal={isLandscapeMode}
      scrollEnabled={isLandscapeMode}
      showsHorizontalScrollIndicator={false}
      fadingEdgeLength={60}
      style={isLandscapeMode ? styles.strip : styles.column}
      contentContainerStyle={isLandscapeMode ? styles.besideEachOther : styles.stacked}
    >
      {domainType === DomainType.TIME ? <TimeTools {...props} /> : <FrequencyTools {...props} />}
    </VTScrollView>
  );
};

/**
 * Skips rendering while the props are shallowly equal. A change of settings must therefore arrive
 * as a new `tools` object: altering the old one in place would neither redraw the row nor send a
 * message.
 */
export const OscilloscopeChartSettings = memo(Settings);

/**
 * The minimum height of a group equals the height of the landscape strip, 44, so a group fills the
 * strip without being cut.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 0 },
  stacked: { gap: 4, paddingHorizontal: 12, paddingBottom: 16 },
  strip: { height: 44, marginHorizontal: 5, borderRadius: 20 },
  besideEachOther: { alignItems: 'center', gap: 12, paddingEnd: 20 },
  group: { minHeight: 44, alignItems: 'center' },
  wrapping: { flexWrap: 'wrap' },
  divider: { width: 1, height: 20, marginHorizontal: 10, backgroundColor: Colors.borderGrey },
  count: { width: 44 },
  countDivider: { height: 20 },
  dimmed: { opacity: 0.4 },
  limit: { marginStart: 10 },
  limitText: { width: 76 },
});
