// Drives the vibration analysis as its screens do, on the app's own store. Import it once the cloud has started.
import { store } from '@/app/store/store';
import { VANavigationSource } from '@/core/config/enums';
import type { DatapointRecord } from '@/core/records/datapoint';
import type { DeviceRecord } from '@/core/records/device';
import type { ChartPoint } from '@/features/workflow/va/chartTypes';
import { VAMasterControllerActions as Actions } from '@/features/workflow/va/controller/actions';
import { VARouteParamHandlerActions } from '@/features/workflow/va/links/actions';
import {
  type ChartAnalysisState,
  getBookmarkFromVASettings,
  getOrbitPlotBookmarkURL,
  getWaterfallChartBookmarkURL,
} from '@/features/workflow/va/links/bookmarks';
import { VADeviceDatapointsActions } from '@/features/workflow/va/requests/deviceDatapoints';
import { VASensorListActions } from '@/features/workflow/va/sensors/actions';
import type { VASettings } from '@/features/workflow/va/types';
import type { VASource } from '@/features/workflow/va/vaSource';
import { assetsOf } from '@/local-cloud/assets/data';

export const { dispatch } = store;
export const analysis = () => store.getState().features.workflow.va;
export const controller = () => analysis().vaMasterController;
export const chosen = () => controller().qSettings;

/** Waits until `look` finds something. */
export const until = <T>(look: () => T | undefined | null | false): Promise<T> =>
  new Promise((resolve, reject) => {
    const end = () => {
      clearTimeout(patience);
      stop();
    };
    const check = () => {
      try {
        const found = look();
        if (!found) return;
        end();
        resolve(found);
      } catch (error) {
        end();
        reject(error as Error);
      }
    };
    const patience = setTimeout(() => {
      stop();
      reject(new Error(`Never came: ${String(look)}`));
    }, 50_000);
    const stop = store.subscribe(check);
    queueMicrotask(check);
  });

type ChartOf = 'trendlineState' | 'eventDataState' | 'traceDataState' | 'waterfallDataState' | 'orbitPlotDataState';
type DataOf<C extends ChartOf> = NonNullable<ReturnType<typeof controller>[C]['chartData']>;

export const drawn = <C extends ChartOf>(chart: C): Promise<DataOf<C>> =>
  until(() => {
    const { status, chartData, error } = controller()[chart];
    if (status === 'ERROR') throw new Error(`${chart}: ${error}`);
    return status === 'SUCCESS' && (chartData as DataOf<C>);
  });

export const start = async (vaSource: VASource): Promise<void> => {
  const machines = [...assetsOf('acme').devices.values()] as unknown as DeviceRecord[];
  dispatch(Actions.resetVAMasterController());
  dispatch(Actions.initVAMasterController(vaSource, 'acme', machines)!);
  await until(() => controller().status === 'SUCCESS' && analysis().sensorList.status === 'SUCCESS');
};

/** An analysis that stays open would ask a cloud that is gone for ever. */
export const end = () => dispatch(Actions.resetVAMasterController());

export const change = <K extends keyof VASettings>(key: K, value: VASettings[K]): void =>
  void dispatch((Actions.modifyVASetting as (key: K, value: VASettings[K]) => { type: string })(key, value));

export const apply = () => dispatch(Actions.applyVASettings());

/** Applies and waits until the chart has begun to load. */
export const applyTo = async (chart: ChartOf): Promise<void> => {
  apply();
  await until(() => controller()[chart].status !== 'SUCCESS');
};

export const deviceNames = () => analysis().sensorList.fullVASensorList.map(({ deviceName }) => deviceName);

/** Ticks the three axes of each device and presses "Next". */
export const select = (names: readonly string[], toggle = VASensorListActions.toggleMultiSensorsSelect): void => {
  for (const { deviceID, deviceName, sensorList } of analysis().sensorList.fullVASensorList) {
    const axes = sensorList.filter(({ name }) => ['Axial', 'Horizontal', 'Vertical'].includes(name));
    if (names.includes(deviceName)) dispatch(toggle(deviceID, axes, true));
  }
  dispatch(Actions.modifyVASetting('selectedSensors', analysis().sensorList.selectedSensors, true));
  apply();
};

/** Taps a point of the first trendline: of those whose speed is known, so many before the end. */
export const tapPoint = async (back: number) => {
  const [line] = await drawn('trendlineState');
  const { data, deviceID, nbDPID, eventIDs, speedHzList } = line!;
  const at = speedHzList.flatMap((hz, place) => (hz ? [place] : [])).at(-back)!;
  const point = { eventID: eventIDs[at]!, speedHz: speedHzList[at]!, value: data[at]![1] };
  change('selectedEvent', { deviceID, nbDPID, eventID: point.eventID, speedHz: point.speedHz });
  apply();
  return point;
};

export const highest = (points: readonly ChartPoint[]): ChartPoint =>
  points.reduce((best, point) => (point[1] > best[1] ? point : best));

/** Ticks the first device; a waterfall takes one of its datapoints too. */
export const selectForTrend = async (isWaterfall: boolean, wanted = (_: DatapointRecord) => true): Promise<void> => {
  const device = analysis().sensorList.fullVASensorList[0]!;
  dispatch(VASensorListActions.toggleSingleSensorsSelect(device.deviceID, device.sensorList, true));
  if (isWaterfall) {
    dispatch(VADeviceDatapointsActions.fetchVADeviceDatapoints('acme', device.deviceID, true));
    const datapoints = await until(() => {
      const { status, datapoints: list } = analysis().vaDeviceDatapoints;
      return status === 'SUCCESS' && list;
    });
    change('selectedSensorDatapoint', datapoints.find(wanted)!);
  }
  dispatch(Actions.modifyVASetting('selectedSensors', analysis().sensorList.selectedSensors, true));
  apply();
};

const plainChart: ChartAnalysisState = {
  isPeakSearchEnabled: false,
  peakCount: 5,
  isHarmonicsEnabled: false,
  isHarmonicsLocked: false,
  harmonicsCount: 5,
  isSidebandEnabled: false,
  isCarrierFreqLocked: false,
  isSidebandLocked: false,
  isManualYAxisEnabled: false,
  minYValue: 0,
  maxYValue: 0,
  selectedEventDataSeriesSensorKeys: [],
  selectedTrendlineSeriesNBDpidKeys: [],
};

export const bookmark = () => getBookmarkFromVASettings('acme', chosen(), plainChart, {});
export const waterfallBookmark = () => getWaterfallChartBookmarkURL('acme', chosen());
export const orbitBookmark = () => getOrbitPlotBookmarkURL('acme', chosen());

/** Opens a link as its loading screen does. */
export const open = async (vaSource: VASource, url: string): Promise<void> => {
  await start(vaSource);
  const vaNavigationParams = Object.fromEntries(new URL(url).searchParams);
  const source = VANavigationSource.DEEP_LINK;
  const params = { slug: 'acme', source, vaNavigationParams };
  dispatch(VARouteParamHandlerActions.startVARouteParamHandling(source, vaSource, params));
  await until(() => {
    const { status } = analysis().vaRouteParamHandler;
    if (status === 'ERROR') throw new Error(`The link can't be opened: ${url}`);
    return status === 'SUCCESS';
  });
};
