// The widgets of one dashboard, all drawn by one chart page.
import { type Ref, useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { pictures } from '@/assets/pictures';
import { VTNoRecordsWithImage } from '@/components/screen-state/VTNoRecordsWithImage';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ResetDatapointActions, selectResetDatapoint } from '@/features/device/records/public';
import { type DashboardScreenCalls, useDashboardWebviewBridge } from '../bridge/useDashboardWebviewBridge';
import { useRawDatapoints } from '../queries/rawData/useRawDatapoints';
import { IsLookedAt, Openings } from '../queries/useAnswer';
import { parserFor } from './parsers';
import type { QueryMap } from './types';
import { useChartOptions } from './useChartOptions';
import { useOpenings } from './useOpenings';
import { useQueriedDevices, useWidgets } from './useWidgets';

export interface WidgetSteps {
  onNextWidgetPress: () => void;
  onPrevWidgetPress: () => void;
}

interface DashboardWidgetsViewProps extends DashboardScreenCalls {
  ref?: Ref<WidgetSteps>;
  isScrollEnabled: boolean;
  isLandscapeMode: boolean;
  isTablet: boolean;
  dashboardUUID: string;
  navigation: OpensScreens;
}

type Page = ReturnType<typeof useDashboardWebviewBridge>;

const usePageLook = (
  { dashboardWebviewBridge: bridge }: Page,
  { isScrollEnabled, isLandscapeMode, isTablet }: DashboardWidgetsViewProps,
) => {
  useEffect(() => void bridge.getState().setIsScrollEnabled(isScrollEnabled), [bridge, isScrollEnabled]);
  useEffect(() => void bridge.getState().setIsLandscapeMode(isLandscapeMode), [bridge, isLandscapeMode]);
  useEffect(() => void bridge.getState().setIsTablet(isTablet), [bridge, isTablet]);
};

/** A battery that was replaced leaves the list without a new request. */
const useReplacedBatteries = ({ removeBatteryReplacedDevice }: Page) => {
  const dispatch = useAppDispatch();
  const { status, successData } = useAppSelector(selectResetDatapoint);
  useEffect(() => {
    if (status === 'SUCCESS' && successData) removeBatteryReplacedDevice(successData.deviceId);
    // The page's own end is made once.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [status, successData]);
  useEffect(() => () => void dispatch(ResetDatapointActions.resetDatapointReset()), [dispatch]);
};

/** Drawn before the widgets, so that the short request for the names goes out before the long ones for the readings. */
const DatapointNames = ({ widgets }: { widgets: readonly QueryMap[] }) => {
  useRawDatapoints(useQueriedDevices(widgets));
  return null;
};

type Retry = (() => void) | undefined;

const mapHelpPages = ['https://support.google.com/maps', 'https://www.google.com/maps', 'https://maps.google.com'];

export const DashboardWidgetsView = (props: DashboardWidgetsViewProps) => {
  const { ref, dashboardUUID, navigation, isScrollEnabled } = props;
  const retries = useRef<Retry[]>([]);
  const page = useDashboardWebviewBridge(navigation, { ...props, retryWidget: index => retries.current[index]?.() });
  const { WebViewWithBridge, onNextWidgetPress, onPrevWidgetPress } = page;
  const openings = useOpenings(dashboardUUID);
  const isFocused = useSafeIsFocused();
  const { status, widgets, load } = useWidgets(dashboardUUID, openings);
  const show = useChartOptions(page.dashboardWebviewBridge, widgets);
  const report = useCallback(
    (index: number, options: ChartOptions, retry: Retry) => {
      retries.current[index] = retry;
      show(index, options);
    },
    [show],
  );
  usePageLook(page, props);
  useReplacedBatteries(page);
  useImperativeHandle(ref, () => ({ onNextWidgetPress, onPrevWidgetPress }));

  if (status === 'ERROR') return <UnreadNotice text="Failed to fetch dashboard widgets" onRetry={() => load()} />;
  if (status === 'SUCCESS' && widgets?.length === 0)
    return (
      <VTNoRecordsWithImage
        imageSource={pictures.dashboard}
        customMessage={'Nothing to display.\nAsk your org admin to add content.'}
      />
    );
  return (
    <Openings value={openings}>
      <IsLookedAt value={isFocused}>
        {widgets && <DatapointNames widgets={widgets} />}
        {widgets?.map((queryMap, index) => {
          const Parser = parserFor(queryMap.widgetType);
          return <Parser key={index} queryMap={queryMap} chartOptionIndex={index} report={report} />;
        })}
        <WebViewWithBridge
          errorId="Dashboard charts"
          scrollEnabled={isScrollEnabled}
          redirectionURLsToOpenInInAppBrowser={mapHelpPages}
        />
      </IsLookedAt>
    </Openings>
  );
};
