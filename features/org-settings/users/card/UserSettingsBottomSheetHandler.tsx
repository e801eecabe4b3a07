// The sheet in which a user's notices and role are chosen. Presses change the open card only; closing sends them.
import { type RefObject, useEffect, useMemo } from 'react';
import { type SheetData, useBottomSheetControlContext } from '@/components/kit/VTBottomSheet/BottomSheetControlContext';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UserManagementBottomSheetSettingTypes as Settings } from '../../notices/constants';
import { selectKnownUser } from '../../selectors';
import { planSettingsCommit } from './planSettingsCommit';
import { rowFor, useExpandedUser } from './settingsRows';

export const settingsSnapPoints = { portrait: ['45%'], landscape: ['95%'] };

export const emptySheet: SheetData = {
  id: Settings.N_A,
  data: [],
  // The same heights as for the open sheet: a closed sheet would open by itself when they change.
  snapPoints: settingsSnapPoints,
};

interface HandlerProps {
  sheetRef: RefObject<SheetMethods | null>;
  bottomSheetData: SheetData;
  testID: string;
}

export const UserSettingsBottomSheetHandler = ({ sheetRef, bottomSheetData, testID }: HandlerProps) => {
  const { id, data, extraData, snapPoints } = bottomSheetData;
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { setBottomSheetData, toggleBottomSheet } = useBottomSheetControlContext();
  const edited = useExpandedUser();
  const known = useAppSelector(state => selectKnownUser(state, edited?.id));
  // A closed sheet gets no list: with an empty one it would show a spinner that turns unseen.
  const isInUse = id !== Settings.N_A;
  const list = useMemo(
    () => (isInUse ? { data, extraData, renderItem: rowFor(id, testID) } : undefined),
    [isInUse, data, extraData, id, testID],
  );

  const isOrphaned = isInUse && !edited;
  useEffect(() => {
    if (isOrphaned) toggleBottomSheet?.('close');
  }, [isOrphaned, toggleBottomSheet]);

  const commitOnClose = (index: number) => {
    if (index !== -1 || !isInUse) return;
    const change = edited && known && planSettingsCommit(slug, id, edited, known);
    if (change) dispatch(change);
    else if (id !== Settings.ROLE) console.info('no change in User');
    setBottomSheetData?.(emptySheet);
  };

  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title={`Select ${id}`}
      snapPoints={snapPoints}
      flatListData={list}
      onChange={commitOnClose}
      testID={testID}
    />
  );
};
