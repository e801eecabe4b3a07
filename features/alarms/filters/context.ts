// What the fields and sheets of the filter screen share.
import { createContext, useContext } from 'react';
import type { SheetData } from '@/components/kit/VTBottomSheet/BottomSheetControlContext';
import type { SheetAction } from '@/components/hooks/useToggleBottomSheet';
import type { AlarmFilterChange } from '../list/filters';

/** The sheets of the filter screen; the values are their titles. */
export const AlarmFilterBottomSheetSettingTypes = {
  N_A: '',
  SEVERITY: 'Severity',
  STATUS: 'State',
  MODIFIED_BY: 'Modified By',
  PATH: 'Path',
  SITE: 'Site',
} as const;

export const closedSheet: SheetData = {
  id: AlarmFilterBottomSheetSettingTypes.N_A,
  data: [],
  extraData: null,
  snapPoints: { portrait: [1], landscape: [1] },
};

export const tallSheet = { portrait: ['70%', '98%'], landscape: ['80%', '98%'] };

interface AlarmFilterControls {
  setBottomSheetData: (data: SheetData) => void;
  toggleBottomSheet: (action: SheetAction) => void;
  /** Stored at once; the list follows once the user pauses. */
  modifyFilter: (...change: AlarmFilterChange) => void;
  applyFilter: () => void;
}

export const AlarmFilterContext = createContext<AlarmFilterControls>({
  setBottomSheetData: () => undefined,
  toggleBottomSheet: () => undefined,
  modifyFilter: () => undefined,
  applyFilter: () => undefined,
});

export const useAlarmFilterContext = () => useContext(AlarmFilterContext);
