// The editor's one sheet: what it shows, and how the editor's fields open it.
import { createContext, useContext } from 'react';
import type { SnapPoints } from '@/components/kit/VTBottomSheet/types';
import type { SheetAction } from '@/components/hooks/useToggleBottomSheet';
import type { CatalogueKey } from '../form/actions';

/** Each value is also the sheet's title. */
export enum PowertrainBottomSheetTypes {
  N_A = '',
  LOGGING_TIME_BATTERY_HR = 'Logging Time Battery HR',
  SAMPLING_INTERVAL_BATTERY = 'Sampling Interval Battery',
  G_RANGE = 'G Range',
  FIRMWARE = 'Firmware',
  CLOUD_UPDATE_INTERVAL = 'Cloud Update Interval',
  OPERATING_HOURS = 'Operating Hours',
  MOUNTPOINTS_MAP = 'Mountpoints Map',
  CLASS = 'Class',
  SUBCLASS = 'Sub Class',
  MANUFACTURER = 'Manufacturer',
  MODEL = 'Model',
}

export interface SheetOption {
  label: string;
  value: string;
}

export interface PowertrainBottomSheetData {
  id: PowertrainBottomSheetTypes;
  /** Empty for a sheet with content of its own. */
  data: readonly SheetOption[];
  snapPoints: SnapPoints;
  /** What the choice is for: the place of a component in the chain, and the mount point that takes over another. */
  componentIndex?: number;
  mountpoint?: string;
}

export type SettingKey = 'sampling_interval_battery' | 'gRange' | 'firmware' | 'mountpoints_map' | CatalogueKey;

export const closedSheet: PowertrainBottomSheetData = {
  id: PowertrainBottomSheetTypes.N_A,
  data: [],
  snapPoints: { portrait: [1], landscape: [1] },
};

interface SheetControl {
  setBottomSheetData?: (data: PowertrainBottomSheetData) => void;
  toggleBottomSheet?: (command: SheetAction) => void;
}

export const PowertrainBottomSheetControlContext = createContext<SheetControl>({});

export const usePowertrainBottomSheetControlContext = () => useContext(PowertrainBottomSheetControlContext);

const heights: Record<'component' | 'settings', SnapPoints> = {
  component: { portrait: ['60%', '95%'], landscape: ['80%', '95%'] },
  settings: { portrait: ['70%', '95%'], landscape: ['80%', '95%'] },
};

export const useOpenSheet = () => {
  const { setBottomSheetData, toggleBottomSheet } = usePowertrainBottomSheetControlContext();
  return (data: Omit<PowertrainBottomSheetData, 'snapPoints'>) => {
    const snapPoints = data.componentIndex === undefined ? heights.settings : heights.component;
    setBottomSheetData?.({ ...data, snapPoints });
    toggleBottomSheet?.('open');
  };
};
