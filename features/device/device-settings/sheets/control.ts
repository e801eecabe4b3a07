// The one sheet of a settings page: what it shows, and how the page's fields open it.
import { createContext, useContext } from 'react';
import type { SnapPoints } from '@/components/kit/VTBottomSheet/types';
import type { SheetAction } from '@/components/hooks/useToggleBottomSheet';
import type { IntervalOption } from '../options/choices';
import { type SheetId, SensorSettingsBottomSheetTypes } from '../options/sheets';

export interface SensorSettingsBottomSheetData {
  id: SheetId;
  /** The options of a list; empty for a sheet with content of its own. */
  data: readonly (number | string | IntervalOption)[];
  /** The accelerometer's rate that is meant, as text. */
  extraData?: string;
  snapPoints: SnapPoints;
}

export const closedSheet: SensorSettingsBottomSheetData = {
  id: SensorSettingsBottomSheetTypes.N_A,
  data: [],
  snapPoints: { portrait: [1], landscape: [1] },
};

interface SheetControl {
  setBottomSheetData?: (data: SensorSettingsBottomSheetData) => void;
  toggleBottomSheet?: (command: SheetAction) => void;
}

export const SensorSettingBottomSheetControlContext = createContext<SheetControl>({});

export const useSensorSettingBottomSheetControlContext = () => useContext(SensorSettingBottomSheetControlContext);

export const useOpenSheet = () => {
  const { setBottomSheetData, toggleBottomSheet } = useSensorSettingBottomSheetControlContext();
  return (data: SensorSettingsBottomSheetData) => {
    setBottomSheetData?.(data);
    toggleBottomSheet?.('open');
  };
};
