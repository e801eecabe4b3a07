// Fills the one chart that is open on the page: with what is stored, then with what comes in.
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useReducer } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useBridgeEnvelopes } from '@/components/webview/bridge/bridgeHooks';
import { type DatapointRow, typeIndexedChartData } from '@/components/webview/contracts/deviceData';
import { ChartType } from '@/core/config/enums';
import { useSlugContext } from '@/core/contexts';
import { AuthService } from '@/core/identity/AuthService';
import { isPassing } from '@/core/api/failures';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { dateToEpochMs } from '@/core/utils/dates';
import { isRecord } from '@/core/utils/records';
import { LIVE_DATA_CONFIG_STATUS, type LiveDataConfig } from '@/features/device/records/public';
import { type DataTabBridge, tellPage } from './bridge';
import { fetchDataInRange, fetchLastDatapoints } from './chartPoints';
import { pauseAfterMs } from '@/core/utils/pauses';

export interface DateRange {
  start: Date;
  end: Date;
}

interface OpenChartOptions {
  deviceId: number | string;
  bridge: DataTabBridge;
  rows: readonly DatapointRow[];
  chartType: ChartType;
  range: DateRange;
  topics: Readonly<Record<number, LiveDataConfig>>;
}

const failure = 'Something went wrong while displaying the chart';
const none = { index: -1 };

/** Opening a chart again makes a new object, even at the same index, so that its readings are fetched again. */
const nextOpen = (open: typeof none, index: number) => (open.index === index ? open : { index });

const fetchPoints = (slug: string, { deviceId, chartType, range }: OpenChartOptions, { data }: DatapointRow) => {
  const datapoint = { slug, deviceId, dpid: data.dpid };
  return chartType === ChartType.LIVE
    ? fetchLastDatapoints(datapoint, data.datatype === 'string' ? 1 : 200)
    : fetchDataInRange(datapoint, dateToEpochMs(range.start), dateToEpochMs(range.end));
};

/** Tells the page, until its chart is closed or shows something else. What the cloud owes is asked for again. */
const useStoredPoints = (open: typeof none, options: OpenChartOptions) => {
  const { slug } = useSlugContext();
  const latest = useLatestRef(options);
  useEffect(() => {
    const { index } = open;
    if (index === -1 || !slug) return;
    const asked = latest.current;
    const row = asked.rows[index];
    if (!row) {
      // While rows load, the page may still speak of the last ones. With the new ones it tells again what is open.
      if (asked.rows.length === 0) return;
      VTBugsnag.notify('getHistoricalData error', new Error(`No datapoint ${index}`));
      return;
    }
    let isOver = false;
    let nextTry: ReturnType<typeof setTimeout> | undefined;
    // The answer may be outdated: by now the row at this index can show another datapoint or another time.
    const isWanted = () => {
      const { rows, chartType, range } = latest.current;
      return (
        !isOver &&
        rows[index]?.data.dpid === row.data.dpid &&
        chartType === asked.chartType &&
        (chartType === ChartType.LIVE || range === asked.range)
      );
    };
    const tell = (data: { chartData: unknown[]; error?: string }) => {
      if (isWanted()) tellPage(asked.bridge, { type: typeIndexedChartData, data: { ...data, index } });
    };
    const ask = (failures = 0): void =>
      void fetchPoints(slug, asked, row).then(
        chartData => tell({ chartData }),
        (error: unknown) => {
          console.warn('Chart of a datapoint not loaded:', describeError(error));
          tell({ chartData: [], error: failure });
          if (isPassing(error) && isWanted()) nextTry = setTimeout(() => ask(failures + 1), pauseAfterMs(failures + 1));
        },
      );
    ask();
    return () => {
      isOver = true;
      clearTimeout(nextTry);
    };
  }, [open, slug, latest]);
};

const readingIn = (value: unknown, dpid: number) =>
  isRecord(value) && isRecord(value.data) ? { liveData: value.data[dpid] } : null;

/** Nobody sees live values of a chart that is closed or of a screen that lies behind another. */
const useLiveValues = ({ index }: typeof none, { bridge, rows, chartType, topics }: OpenChartOptions) => {
  const isFocused = useIsFocused();
  const dpid = rows[index]?.data.dpid;
  const config = dpid === undefined ? undefined : topics[dpid];
  const topic = config?.status === LIVE_DATA_CONFIG_STATUS.READY ? config.topic : '';
  const isLive = isFocused && chartType === ChartType.LIVE;
  useEffect(() => {
    if (!isLive || !topic || dpid === undefined) return;
    const subscription = new AuthService().getDataFromTopic(topic).subscribe({
      next: ({ value }) => {
        const reading = readingIn(value, dpid);
        if (reading) tellPage(bridge, { type: 'liveData', data: { ...reading, index } });
      },
      error: error => console.warn('No more live values:', describeError(error)),
    });
    return () => subscription.unsubscribe();
  }, [bridge, isLive, topic, dpid, index]);
};

export const useOpenChart = (options: OpenChartOptions) => {
  const [open, show] = useReducer(nextOpen, none);
  useBridgeEnvelopes(options.bridge, 'deviceDataContainerData', ({ type, data }) => {
    if (type === 'visibilityChange') show(data.index);
  });
  useStoredPoints(open, options);
  useLiveValues(open, options);
  return { closeChart: () => show(-1) };
};
