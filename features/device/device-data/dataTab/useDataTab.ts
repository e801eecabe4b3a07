// What the user has chosen on the tab, and what follows from each choice.
import { useEffect, useState } from 'react';
import {
  emptyInitialDatapointDetails,
  typeChartType,
  typeInitialDatapointsDetails,
} from '@/components/webview/contracts/deviceData';
import { ChartType } from '@/core/config/enums';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppSelector } from '@/core/store';
import { getYesterdayFrom } from '@/core/utils/dates';
import { selectDeviceDetails } from '@/features/device/records/public';
import { type DataTabBridge, tellPage, useDeviceDataWebviewBridge } from './bridge';
import { connectToBrokerOnce } from './connectOnce';
import { type DatapointGroup, defaultGroupsOf, handleDefaultSelectedDPGroups } from './groups';
import { useDatapointLists } from './useDatapointLists';
import { type DateRange, useOpenChart } from './useOpenChart';
import { useRows } from './useRows';

const lastDay = (): DateRange => {
  const end = new Date();
  return { start: getYesterdayFrom(end), end };
};

const isSameRange = (a: DateRange, b: DateRange) => +a.start === +b.start && +a.end === +b.end;

/** A link to a datapoint selects its family once. After that the user's own choice counts. */
const useSelection = (focusId: string | undefined) => {
  const extDatasource = useAppSelector(state => selectDeviceDetails(state).device?.ext_datasource);
  const [selection, select] = useState<readonly DatapointGroup[]>(() => defaultGroupsOf(extDatasource));
  const [isFocusDue, setFocusDue] = useState(focusId !== undefined);
  const applyFocus = (datapoints: Parameters<typeof handleDefaultSelectedDPGroups>[1]) => {
    setFocusDue(false);
    select(handleDefaultSelectedDPGroups(focusId, datapoints, extDatasource));
  };
  return { selection, select, isFocusDue, applyFocus };
};

/** Must run before the rows are written to the page, because it empties the page. */
const useChartType = (bridge: DataTabBridge) => {
  const [chartType, setChartType] = useState(ChartType.LIVE);
  useEffect(() => {
    tellPage(bridge, { type: typeChartType, data: chartType });
    tellPage(bridge, { type: typeInitialDatapointsDetails, data: emptyInitialDatapointDetails });
    if (chartType === ChartType.LIVE)
      connectToBrokerOnce().catch((error: unknown) => VTBugsnag.notify('Broker not connected', error));
  }, [bridge, chartType]);

  return [chartType, setChartType] as const;
};

export const useDataTab = (deviceId: number | string, datapointId: unknown) => {
  const [focusId] = useState(() => (datapointId == null ? undefined : String(datapointId as number | string)));
  const { deviceDataWebviewBridge: bridge, WebViewWithBridge } = useDeviceDataWebviewBridge();
  const [chartType, setChartType] = useChartType(bridge);
  const [range, setRange] = useState(lastDay);
  const [isRangeChosen, setRangeChosen] = useState(false);
  const { selection, select, isFocusDue, applyFocus } = useSelection(focusId);
  const lists = useDatapointLists(deviceId, selection);
  const { datapointConfigs, liveDataConfigs: topics } = lists.datapoints;
  if (isFocusDue && lists.status === 'SUCCESS') applyFocus(datapointConfigs);

  const rows = useRows({ deviceId, lists, selection, bridge, highlighted: focusId, range });
  const { closeChart } = useOpenChart({ deviceId, bridge, rows, chartType, range, topics });

  return {
    WebViewWithBridge,
    lists,
    rows,
    selection,
    select,
    chartType,
    range,
    chooseChartType: (next: ChartType) => {
      closeChart();
      // The tab may have been open for hours: until somebody chooses a range, it is the day that ends now.
      if (!isRangeChosen) setRange(lastDay());
      setChartType(next);
      lists.load();
    },
    chooseRange: (next: DateRange) => {
      if (isSameRange(range, next)) return;
      closeChart();
      setRangeChosen(true);
      setRange(next);
    },
  };
};
