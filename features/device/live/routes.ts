/*
 * Names the screens of the live feature with the parameters each takes; only the scan screen opens
 * without any.
 */
import type { OscChartParams } from './chart/types';
import type { SensorFormProfile } from './profile';
import type { DevInfoData } from './setup/devInfo';

export type LiveRoutes = {
  ScanDeviceOscScreen: { isTestMode?: boolean; isComingBackFromSnapshotMode?: boolean } | undefined;
  OscilloscopeChartScreen: OscChartParams;
  SensorListOscScreen: { profile: SensorFormProfile; devInfoData?: DevInfoData; isTestMode: boolean };
};
