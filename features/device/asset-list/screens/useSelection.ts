// The one asset that the user holds, and what is being done with it.
import { useCallback, useEffect, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useSlugContext } from '@/core/contexts';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { DEVICE } from '@/core/identity/rightNames';
import { usePermissionContext } from '@/core/identity/rights';
import {
  MergedAssetListActions,
  selectCurrentPath,
  selectGroupEdits,
  selectSelectedAssets,
  type AssetListNode,
} from '@/features/device/assets/public';
import { isSelectable } from '../bars/isSelectable';
import { canMoveTo, liesIn, moveTo } from '../bars/moveTarget';
import { lastIdOf } from '@/core/records/groupPaths';

/**
 * The statuses of a request that has ended, well or badly.
 */
const settled = new Set<string>(['SUCCESS', 'ERROR']);

export const useSelection = (isInPowertrain: boolean) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { permissions: rights = [] } = usePermissionContext();
  const selected = useAppSelector(state => selectSelectedAssets(state)[0]);
  const [movedId, setMovedId] = useState<AssetListNode['id']>();
  const path = useAppSelector(selectCurrentPath);

  // Lets toggle read the newest rights and selection without depending on them. It keeps its
  // identity, and so do the card operations built from it.
  const latest = useLatestRef({ rights, selected });
  const clear = useCallback(
    () => void dispatch(MergedAssetListActions.removeAllDevicesGroupFromSelectedList()),
    [dispatch],
  );

  const toggle = useCallback(
    (asset: AssetListNode) => {
      if (!isSelectable(asset, latest.current.rights)) return;
      if (latest.current.selected?.id === asset.id) {
        VTHapticFeedback.light();
        clear();
        return;
      }
      VTHapticFeedback.soft();
      // Forgets an earlier move. Otherwise, picking the same asset again after a cancelled move
      // would start in the moving state.
      setMovedId(undefined);
      dispatch(MergedAssetListActions.addDeviceGroupToSelectedList([asset]));
    },
    [clear, dispatch, latest],
  );

  // Runs on mount and at each change of organisation, so a selection never outlives the
  // organisation it was made in.
  useEffect(clear, [clear, slug]);

  const renameStatus = useAppSelector(state => selectGroupEdits(state).editDeviceGroup.status);
  const editPowertrainStatus = useAppSelector(state => state.features.devices.powertrain.editPowertrain.status);
  // A failed rename ends the selection as well, while a failed powertrain edit keeps it.
  useEffect(() => {
    if (settled.has(renameStatus) || editPowertrainStatus === 'SUCCESS') clear();
  }, [clear, renameStatus, editPowertrainStatus]);

  const startMove = () => {
    if (rights.includes(DEVICE.UPDATE_GROUP)) setMovedId(selected?.id);
  };

  const canMoveHere = !selected || canMoveTo(selected, path, isInPowertrain);
  const moveHere = () => {
    if (!selected) return;
    // Comes before the general check so that this refusal is explained by a toast; the one below
    // ends silently. Both keep the selection, so the user can go on to another place.
    if (selected.is_group && liesIn(selected, lastIdOf(path))) {
      dispatch(toast({ title: 'Error', message: 'Device/Group can not be moved in same path', kind: 'error' }));
      return;
    }
    if (!canMoveHere) return;
    if (slug) dispatch(moveTo(path, selected, slug));
    clear();
  };

  // Derived by comparing ids, so whatever clears the selection also ends the move. With asset 7
  // being moved, clear leaves selected undefined and this turns false, although movedId is still
  // 7.
  const isMoving = selected !== undefined && movedId === selected.id;
  return {
    isMoving,
    isSelecting: selected !== undefined && !isMoving,
    selected,
    clear,
    toggle,
    startMove,
    canMoveHere,
    moveHere,
  };
};
