/*
 * Looks up the group by its id at the moment of the call, puts it in the selected list of the
 * store and shows GroupList in the shared bottom sheet. The targets are worked out once for each
 * opening.
 */
import { useStore } from 'react-redux';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import type { RootState } from '@/core/store';
import { type GroupNode, MergedAssetListActions, selectAssetList } from '@/features/device/assets/public';
import { GroupList } from './GroupList';
import { moveTargets } from './moveTargets';

/** Opens the sheet in which the place of a group or powertrain is changed. */
export const useMoveSheet = () => {
  // The store itself is taken, not a selected value, so changes of the asset list don't draw the
  // caller again.
  const store = useStore<RootState>();
  return ({ id }: { id: string }) => {
    const assets = selectAssetList(store.getState());
    const moved = assets.find((node): node is GroupNode => node.is_group && node.id === id);
    // An id that is unknown or belongs to a sensor opens nothing.
    if (!moved) return;
    store.dispatch(MergedAssetListActions.addDeviceGroupToSelectedList([moved]));
    bottomSheetRef.current?.showBottomSheet({
      title: 'Select Group',
      snapPoints: { portrait: ['100%'], landscape: ['95%'] },
      closeButtonText: 'Cancel',
      // Index -1 means that the sheet has closed; the selection made above must not outlive it.
      onChange: index => {
        if (index === -1) store.dispatch(MergedAssetListActions.removeAllDevicesGroupFromSelectedList());
      },
      CustomComponent: <GroupList moved={moved} targets={moveTargets(assets, moved)} />,
    });
  };
};
