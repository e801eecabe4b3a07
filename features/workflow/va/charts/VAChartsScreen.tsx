// Vibration analysis: the trendline of the chosen sensors, and the spectrum or waveform of one of its events.
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useVTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useWebviewScreenRotation } from '@/components/hooks/useWebviewScreenRotation';
import { Colors } from '@/components/theme/Colors';
import { typeSelectedChartSeriesSensorKeys } from '@/components/webview/chartPage/messages';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { navBackToWorkflowSelectionScreen } from '../entry/navBackToWorkflowSelectionScreen';
import { getBookmarkFromVASettings } from '../links/bookmarks';
import { shareBookmarkURL } from '../links/shareBookmark';
import { getVAMasterControllerState } from '../selectors';
import { VATestIDs } from '../testIds';
import { useVATrendlineChart } from '../trendline/useVATrendlineChart';
import { useChartTools } from './chartTools';
import { DetailButtons } from './DetailButtons';
import { OscilloscopeChartSettings } from './OscilloscopeChartSettings';
import { fallbackOrderToCPM, getFormattedSpeedText } from './speedText';
import { toolsFromLink } from './toolsFromLink';
import { useEventChartPage } from './useEventChartPage';
import { useForgottenLegends } from './useForgottenLegends';
import { useTraceMessages } from './useTraceMessages';
import { useVADeviceImages } from './useVADeviceImages';
import { useWebviewScreenScrollLock } from './useWebviewScreenScrollLock';
import { VAChartLayout } from './VAChartLayout';

const SpeedText = () => {
  const { appliedSettings, qSettings } = useAppSelector(getVAMasterControllerState);
  const unit = fallbackOrderToCPM(appliedSettings.frequencyUnit);
  return <VTText>{`Speed: ${getFormattedSpeedText(qSettings.selectedEvent.speedHz, unit)} ${unit}`}</VTText>;
};

/** What a shared link wants of this screen; it counts once. */
const useLinkedChart = () => {
  const dispatch = useAppDispatch();
  const { routeParamSettings } = useAppSelector(getVAMasterControllerState);
  const [linked] = useState(() => ({ ...toolsFromLink(routeParamSettings), navSource: routeParamSettings?.navSource }));
  useEffect(() => {
    for (const key of linked.used) dispatch(VAMasterControllerActions.unsetRouteParamVASetting(key));
  }, [dispatch, linked]);
  return linked;
};

export const VAChartsScreen = ({ navigation }: ScreenProps<'VAChartsScreen'>) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { open: openSettings } = useVTRightDrawerContext();
  const isLandscapeMode = useOrientation() === 'LANDSCAPE';
  const { qSettings } = useAppSelector(getVAMasterControllerState);
  const linked = useLinkedChart();
  const { tools, changeTools, takeYRange } = useChartTools(linked.tools);
  const scrollLock = useWebviewScreenScrollLock();
  const onTwoFingers = scrollLock.handleAutoScrollLockEventFromWebViewApp;

  const visibleTrendlineKeys = useRef(linked.visibleTrendlineKeys);
  const trendline = useVATrendlineChart(visibleTrendlineKeys, onTwoFingers, message => {
    if (message.type === typeSelectedChartSeriesSensorKeys) visibleTrendlineKeys.current = message.data.nbDpidKeys;
  });
  const eventChart = useEventChartPage({
    tools,
    initialReports: linked.reports,
    takeYRange,
    onTwoFingers,
    tellTrendline: trendline.setVATrendLineChartData,
  });
  const { emit, isWVLoaded, reportsRef } = eventChart;
  useTraceMessages(trendline);
  useForgottenLegends(
    () => (visibleTrendlineKeys.current = []),
    () => (reportsRef.current = { ...reportsRef.current, selectedEventDataSeriesSensorKeys: [] }),
  );

  const goBack = () => navBackToWorkflowSelectionScreen(dispatch, navigation, linked.navSource);
  const { rotate, renderChartRotateButton, orientationChangeOverlayRenderer, getLandscapePadding } =
    useWebviewScreenRotation(goBack);
  const { renderDeviceImagesBtn } = useVADeviceImages(navigation);

  const share = () => {
    if (!slug) {
      console.warn('Unable to generate bookmark as slug is not defined');
      return;
    }
    const harmonics = reportsRef.current.current1xHarmonicsConfig;
    const chart = {
      ...tools,
      ...reportsRef.current,
      current1xHarmonicsConfig: harmonics && {
        ...harmonics,
        pointIndex: harmonics.pointIndex ?? 0,
      },
      selectedTrendlineSeriesNBDpidKeys: visibleTrendlineKeys.current,
    };
    shareBookmarkURL(dispatch, getBookmarkFromVASettings(slug, qSettings, chart, reportsRef.current));
  };

  return (
    <VTView style={styles.screen}>
      {orientationChangeOverlayRenderer()}
      <VAChartLayout
        currentSpeedTextComponent={() => <SpeedText />}
        detailOptionButtons={() => <DetailButtons share={share} testID={VATestIDs.VA_CHARTS} />}
        renderTrendlineGraphComponent={trendline.renderTrendlineGraphComponent}
        renderEventDataGraphComponent={eventChart.renderEventDataGraphComponent}
        rotate={() => void rotate()}
        renderChartRotateButton={renderChartRotateButton}
        getLandscapePadding={getLandscapePadding}
        onSettingsPress={openSettings}
        renderDeviceImagesBtn={renderDeviceImagesBtn}
        isEventDataGraphWVLoaded={isWVLoaded}
        chartSettingsUI={() => (
          <OscilloscopeChartSettings
            tools={tools}
            changeTools={changeTools}
            isLandscapeMode={isLandscapeMode}
            isWVLoaded={isWVLoaded}
            emit={emit}
            domainType={qSettings.selectedDomain}
            testID={VATestIDs.BOTTOM_SETTINGS}
          />
        )}
        isScrollEnabled={scrollLock.isScrollEnabled}
        renderScrollLockButton={scrollLock.renderScrollLockButton}
        onBackClick={goBack}
        navToSensorListScreen={() => navigation.navigate('VASelectSensorScreen', { isChangeSensorSelection: true })}
        testID={VATestIDs.VA_CHARTS}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.backgroundSecondary } });
