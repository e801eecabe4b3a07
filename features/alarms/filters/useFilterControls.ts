import { useMemo, useRef, useState } from 'react';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { useToggleBottomSheet } from '@/components/hooks/useToggleBottomSheet';
import { useAppDispatch } from '@/core/store';
import { debounce } from '@/core/utils/debounce';
import { AlarmsListActions } from '../list/actions';
import type { AlarmFilterChange } from '../list/filters';
import { closedSheet } from './context';

const pauseMs = 1000;

export const useFilterControls = () => {
  const dispatch = useAppDispatch();
  const sheetRef = useRef<SheetMethods>(null);
  const [bottomSheetData, setBottomSheetData] = useState(closedSheet);
  const toggleBottomSheet = useToggleBottomSheet(sheetRef, setBottomSheetData, closedSheet);
  const controls = useMemo(() => {
    const applyFilter = () => void dispatch(AlarmsListActions.alarmListApplyFilter());
    // Runs on when the screen is left: its last edit counts too.
    const applySoon = debounce(applyFilter, pauseMs);
    const modifyFilter = (...change: AlarmFilterChange) => {
      dispatch(AlarmsListActions.modifyAlarmFilter(...change));
      applySoon();
    };
    return { setBottomSheetData, toggleBottomSheet, modifyFilter, applyFilter };
  }, [dispatch, toggleBottomSheet]);
  return { sheetRef, bottomSheetData, controls };
};
