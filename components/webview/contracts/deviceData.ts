import type { ChartType } from '@/core/config/enums';
import type { DatapointRecord } from '@/core/records/datapoint';
import { type BridgeState, createAppBridge } from '../bridge/appBridge';
import { emptySlot, type Slot, slotOf, type WriteSlot } from './typing';

export const typeChartType = 'type.chartType';
export const typeInitialDatapointsDetails = 'type.initialDatapointsDetails';
export const typeIndexedChartData = 'type.indexedChartData';

/** A datapoint with what it reported last. */
export interface DatapointRow {
  data: DatapointRecord;
  time?: number | string;
  value?: number | string;
  peak_amplitude: number | string;
  frequency_at_peak_amp: number | string;
}

export interface DeviceDataToPage {
  [typeChartType]: ChartType;
  /** An empty list clears the page. */
  [typeInitialDatapointsDetails]: {
    dpDetails: readonly DatapointRow[];
    /** The datapoint that a link leads to. */
    dpToHighlight?: string;
  };
  /** The readings of the open card, as the cloud sends them. */
  [typeIndexedChartData]: { index: number; chartData: unknown; error?: string };
  liveData: { index: number; liveData: unknown };
}

export interface DeviceDataToApp {
  /** Which card's chart is open now; -1 stands for none. */
  visibilityChange: { index: number; dpid: string | null };
}

/** Clears the page. */
export const emptyInitialDatapointDetails: DeviceDataToPage[typeof typeInitialDatapointsDetails] = { dpDetails: [] };

type DeviceDataSlot = Slot<DeviceDataToPage, DeviceDataToApp>;

export interface DeviceDataState extends BridgeState {
  feature: 'device_data';
  deviceDataContainerData: DeviceDataSlot;
  setdeviceDataContainerData: WriteSlot<DeviceDataSlot>;
}

export const createDeviceDataBridge = () =>
  createAppBridge<DeviceDataState>(set => ({
    feature: 'device_data',
    deviceDataContainerData: emptySlot,
    setdeviceDataContainerData: async message => set({ deviceDataContainerData: slotOf(message) }),
  }));
