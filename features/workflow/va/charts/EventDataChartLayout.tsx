/*
 * Lays out the event chart under a bar of controls whose contents depend on orientation, device
 * size and domain. The parent supplies the chart and several buttons as render functions, while
 * the domain toggle and the kurtosis button talk to the store themselves. A failed load both hides
 * the kurtosis button and closes its dialog.
 */
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { pictures } from '@/assets/pictures';
import { ChartSettingButton } from '@/components/kit/ChartButtons/ChartButtons';
import { CircleChartButton } from '@/components/kit/ChartButtons/CircleChartButton';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { isTablet } from '@/components/theme/metrics';
import { DomainType } from '@/core/config/enums';
import { DIALOG_KURTOSIS_CREST_FACTOR, dismissDialog, showDialog } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { getVAMasterControllerState } from '../selectors';
import { KurtosisAndCrestFactorDialogView } from './KurtosisAndCrestFactorDialogView';

interface EventDataChartLayoutProps {
  /**
   * The render functions here are called as plain functions, not mounted as components. Some are
   * called in one orientation only, so they must not call hooks directly: the hook order of this
   * layout would change on rotation.
   */
  renderScrollLockButton: (testID?: string) => ReactNode;
  onSettingsPress?: () => void;
  renderDeviceImagesBtn: (testID?: string) => ReactNode;
  /**
   * Called in landscape only, where the tools share the bar with the buttons. In portrait this
   * layout does not place them.
   */
  chartSettingsUI: () => ReactNode;
  renderEventDataGraphComponent: () => ReactNode;
  singleChartStyle: StyleProp<ViewStyle>;
  testID: string;
}

/**
 * Keeps no state of its own: the highlighted button follows the store, so it also moves when the
 * domain is changed elsewhere.
 */
const DomainToggle = ({ isLandscape, testID }: { isLandscape: boolean; testID: string }) => {
  const dispatch = useAppDispatch();
  const { selectedDomain } = useAppSelector(getVAMasterControllerState).qSettings;
  const choose = (domain: DomainType) => {
    // The order matters. Applying takes no argument, so the new domain has to be in the settings
    // before they are applied.
    dispatch(VAMasterControllerActions.modifyVASetting('selectedDomain', domain));
    dispatch(VAMasterControllerActions.applyVASettings());
  };
  return (
    <VTToggleButton
      btnIndices={[DomainType.FREQUENCY, DomainType.TIME]}
      buttonLabels={[isLandscape ? 'Freq.' : 'Frequency', 'Time']}
      selectedIndex={selectedDomain}
      setSelectedIndex={choose}
      testID={testID}
    />
  );
};

/**
 * The dialog element gets no props. Its view reads the store, so it can be opened before the
 * values have arrived.
 */
const KurtosisButton = ({ testID }: { testID: string }) => {
  const dispatch = useAppDispatch();
  const show = () =>
    dispatch(
      showDialog({
        id: DIALOG_KURTOSIS_CREST_FACTOR,
        customComponentJSXElement: <KurtosisAndCrestFactorDialogView />,
        isDismissible: true,
      }),
    );
  return (
    <CircleChartButton
      tooltipTitle="Kurtosis and Crest Factor"
      source={pictures.trend_analysis}
      imageStyle={styles.graph}
      onPress={show}
      testID={testID}
    />
  );
};

/** The spectrum or waveform of the chosen event, below its own controls. */
export const EventDataChartLayout = (props: EventDataChartLayoutProps) => {
  const { testID } = props;
  const dispatch = useAppDispatch();
  const isLandscape = useOrientation() === 'LANDSCAPE';
  const { qSettings, eventDataState } = useAppSelector(getVAMasterControllerState);
  // Only "ERROR" counts as failed. While data loads in the time domain the button stays, and the
  // dialog shows its waiting notice.
  const hasFailed = eventDataState.status === 'ERROR';
  // Without this, a dialog opened during loading could go on asking the user to wait after the
  // load has failed. The dismissal is dispatched whether or not the dialog is open.
  useEffect(() => {
    if (hasFailed) dispatch(dismissDialog({ id: DIALOG_KURTOSIS_CREST_FACTOR }));
  }, [dispatch, hasFailed]);
  return (
    <VTView style={props.singleChartStyle}>
      <VTHStack style={[styles.bar, isLandscape && styles.lowBar]}>
        {isLandscape ? <VTView style={styles.tools}>{props.chartSettingsUI()}</VTView> : null}
        {qSettings.selectedDomain === DomainType.TIME && !hasFailed ? (
          <KurtosisButton testID={`${testID}/BTN_KURTOSIS_CREST_FACTOR`} />
        ) : null}
        {isLandscape ? null : props.renderDeviceImagesBtn(`${testID}/BTN_DEVICE_IMAGES`)}
        {props.renderScrollLockButton(`${testID}/BTN_SCROLL_LOCK`)}
        {isLandscape && !isTablet ? <ChartSettingButton onPress={props.onSettingsPress} /> : null}
        <DomainToggle isLandscape={isLandscape} testID={`${testID}/BTN_TOGGLE_DOMAIN`} />
      </VTHStack>
      <VTView style={styles.chart}>{props.renderEventDataGraphComponent()}</VTView>
    </VTView>
  );
};

/**
 * The later style wins and `marginTop` beats `marginVertical`, so the bar has margins of 8 above
 * and 6 below in portrait, and 12 and 4 in landscape. `tools` takes the spare width and pushes the
 * buttons to the end.
 */
const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'flex-end', marginVertical: 6, marginTop: 8, paddingEnd: 8 },
  lowBar: { marginVertical: 4, marginTop: 12 },
  tools: { flex: 1 },
  graph: { transform: [{ scale: 1.25 }] },
  chart: { flex: 1 },
});
