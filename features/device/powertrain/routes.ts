import type { PowertrainResponse } from './types';

export type SavedPowertrainParams = PowertrainResponse & { mode: 'copy' | 'edit' };
export type EditorParams = { mode: 'add' } | SavedPowertrainParams;

export type PowertrainsRoutes = {
  PowertrainsScreen: object | undefined;
  /** A saved powertrain comes with its record, which the form was filled from. */
  CreatePowertrainContainer: EditorParams & { navSource?: string };
  SelectDeviceScreen: undefined;
  SelectDatapointScreen: undefined;
};

/** The tabs of the powertrains' screen. */
export type PowertrainTabRoutes = {
  Sensor: undefined;
  Images: undefined;
  Trends: undefined;
  Alarms: undefined;
  Anomaly: undefined;
};
