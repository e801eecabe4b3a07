import { createContext, useContext } from 'react';
import type { SheetData } from '@/components/kit/VTBottomSheet/BottomSheetControlContext';
import type { SheetAction } from '@/components/hooks/useToggleBottomSheet';

export const ExportAlarmBottomSheetSettingTypes = { N_A: '', EMAIL_LIST: 'Select email ids' } as const;

export const closedSheet: SheetData = {
  id: ExportAlarmBottomSheetSettingTypes.N_A,
  data: [],
  extraData: null,
  snapPoints: { portrait: [1], landscape: [1] },
};

interface ExportAlarmControls {
  setBottomSheetData: (data: SheetData) => void;
  toggleBottomSheet: (action: SheetAction) => void;
  selectedUserEmailIds: readonly string[];
  setSelectedUserEmailIds: (emails: readonly string[]) => void;
}

export const ExportAlarmContext = createContext<ExportAlarmControls>({
  setBottomSheetData: () => undefined,
  toggleBottomSheet: () => undefined,
  selectedUserEmailIds: [],
  setSelectedUserEmailIds: () => undefined,
});

export const useExportAlarmContext = () => useContext(ExportAlarmContext);
