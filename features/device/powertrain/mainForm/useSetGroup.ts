/*
 * Returns a callback that writes a picked group into the form with four dispatches, one per field.
 */
import { useCallback } from 'react';
import { useAppDispatch } from '@/core/store';
import type { GroupPick } from '@/features/device/groups/views';
import { PowertrainActions } from '../form/actions';

/** Paths of picked groups may end in a dot. */
const removeLastDot = (text: string) => text.replace(/\.$/, '');

/** Puts the new powertrain into a group. */
export const useSetGroup = () => {
  const dispatch = useAppDispatch();
  // Memoised on `dispatch`, so users of the hook get the same function on each render.
  return useCallback(
    ({ fqdgPath, selectedGroupName, selectedOrgName, selectedGroupId }: GroupPick) => {
      const set = PowertrainActions.modifyPowertrainFormValues;
      dispatch(set('fqdgPath', removeLastDot(fqdgPath)));
      dispatch(set('selectedGroupName', removeLastDot(selectedGroupName)));
      // The organisation's name is kept as it is, since a final dot may belong to it.
      dispatch(set('selectedOrgName', selectedOrgName));
      dispatch(set('selectedGroupId', removeLastDot(selectedGroupId)));
    },
    [dispatch],
  );
};
