// The one sheet that all fields of the settings drawer share. It is the drawer's own: the kit's context has the same
// names, but stands for the sheet of a whole screen.
import { createContext, useContext } from 'react';
import type { SnapPoints } from '@/components/kit/VTBottomSheet/types';

/** Each is at once the title of the sheet and the label of the field that opens it. */
export const VABottomSheetSettingTypes = {
  N_A: '',
  TRENDLINE_SOURCE: 'Trendline Source',
  ADD_TRACE: 'Add Trace',
  MARK_NARROWBAND: 'Mark Narrowband',
  ODR: 'ODR',
  FREQUENCY_UNIT: 'Frequency unit',
  Y_AXIS_UNIT: 'Y axis unit',
  VALUE_TYPE: 'Value',
  WATERFALL_EVENTS: 'Events',
  ORBIT_PLOT_DATAPOINTS: 'Datapoint',
} as const;

export type VASheetId = (typeof VABottomSheetSettingTypes)[keyof typeof VABottomSheetSettingTypes];

export interface VASheetData {
  id: VASheetId;
  data: readonly unknown[];
  extraData?: unknown;
  snapPoints: SnapPoints;
}

export const closedSheet: VASheetData = {
  id: VABottomSheetSettingTypes.N_A,
  data: [],
  extraData: null,
  snapPoints: { portrait: [1], landscape: [1] },
};

interface VASheetControls {
  setBottomSheetData?: (data: VASheetData) => void;
  toggleBottomSheet?: (action: 'open' | 'full_extend' | 'close') => void;
}

export const BottomSheetControlContext = createContext<VASheetControls>({});
export const useBottomSheetControlContext = (): VASheetControls => useContext(BottomSheetControlContext);

export const useOpenSheet = () => {
  const { setBottomSheetData, toggleBottomSheet } = useBottomSheetControlContext();
  return (data: VASheetData) => {
    setBottomSheetData?.(data);
    toggleBottomSheet?.('open');
  };
};
