// The one powertrain that is being created, copied or edited, and how it starts.
import { type DayChoice, daysTypes } from '@/core/records/weekdays';
import type { NewMountpointsType } from '../mountpointMap/actions';
import type { AssetType, PowertrainMode } from '../types';

export interface PowertrainFormField<T = string> {
  value?: T;
  /** Absent and "" both mean that nothing is wrong. */
  error?: string;
}

export interface PowertrainFormAsset {
  componentIndex: number;
  id: number;
  type: AssetType;
  assetName: PowertrainFormField;
  serialNumber: PowertrainFormField;
  class: PowertrainFormField;
  subclass: PowertrainFormField;
  manufacturer: PowertrainFormField;
  model: PowertrainFormField;
  mountpoints: { value: NewMountpointsType[]; error?: string };
  /** What the saved component has: names of its mount points, maker and model. */
  currentMountpoints?: string[];
  currentManufacturer?: string;
  currentModel?: string;
  isSavePressed: boolean;
  isExpanded: boolean;
  /** Was added while a saved powertrain is edited. */
  isNew: boolean;
  isError: boolean;
  /** Place in the chain, from 1 on. */
  assetSequenceId?: number;
}

interface NamedValue {
  name: string;
  value: string;
}

export interface PowertrainAdditionalSettings {
  /** Hours "0" to "23", ascending. */
  loggingIntervalBattery: string[];
  gRange: NamedValue;
  samplingIntervalBattery: NamedValue;
  firmware: NamedValue;
  operatingHours: { days: readonly DayChoice[]; start: number; end: number };
  cloudUpdateIntervalBattery: { days: readonly DayChoice[]; hour: number; minute: number };
}

/** One row of the imported file, by its column names. */
export type NarrowbandRow = Record<'Name' | 'Min' | 'Max' | 'X/Hz' | 'Path', string>;

export interface PowertrainState {
  mode: PowertrainMode;
  powertrainId: number;
  name: PowertrainFormField;
  rpmMin: PowertrainFormField;
  rpmMax: PowertrainFormField;
  fqdgPath: PowertrainFormField;
  selectedGroupName: PowertrainFormField;
  selectedOrgName: PowertrainFormField;
  selectedGroupId: PowertrainFormField;
  overrideCPM: boolean;
  /** The overriding speed is typed by hand rather than taken from a datapoint. */
  isManual: boolean;
  defaultCPM: PowertrainFormField<string | null>;
  cpmDeviceId: PowertrainFormField<number | null>;
  cpmGlobalDpid: PowertrainFormField<number | null>;
  isSavePressed: boolean;
  /** Flips at every press of "Save", so that the screen sees each of them. */
  savePressToggle: boolean;
  /** Null until "Save" was pressed. */
  isError: boolean | null;
  assets: PowertrainFormAsset[];
  firmwareUUID: string;
  additionalSettings: PowertrainAdditionalSettings;
  narrowbands?: { value: NarrowbandRow[]; filename: string };
  isSameAsPowerInAdditionalSettings?: boolean;
}

export const emptyComponent: PowertrainFormAsset = {
  componentIndex: 0,
  id: 0,
  type: 'prime_mover',
  assetName: {},
  serialNumber: {},
  class: {},
  subclass: {},
  manufacturer: {},
  model: {},
  mountpoints: { value: [] },
  isSavePressed: false,
  isExpanded: false,
  isNew: false,
  isError: false,
};

export const PowertrainInitialState: PowertrainState = {
  mode: 'add',
  powertrainId: 0,
  name: {},
  rpmMin: {},
  rpmMax: {},
  fqdgPath: {},
  selectedGroupName: {},
  selectedOrgName: {},
  selectedGroupId: {},
  overrideCPM: false,
  isManual: false,
  defaultCPM: { value: null },
  cpmDeviceId: { value: null },
  cpmGlobalDpid: { value: null },
  isSavePressed: false,
  savePressToggle: false,
  isError: null,
  assets: [emptyComponent],
  firmwareUUID: '',
  additionalSettings: {
    loggingIntervalBattery: ['0'],
    gRange: { name: '16', value: '16' },
    samplingIntervalBattery: { name: 'Every 15 mins', value: 'Every 15 min' },
    firmware: { name: '', value: '' },
    operatingHours: { days: daysTypes, start: 0, end: 23 },
    cloudUpdateIntervalBattery: { days: daysTypes, hour: 0, minute: 0 },
  },
};
