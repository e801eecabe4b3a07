/*
 * Bundles what a row of the asset list can do, such as opening a group, a sensor's details or its
 * provisioning, into one object that every row can share. The object changes only when one of the
 * functions or the navigation passed in does.
 */
import { useMemo } from 'react';
import { useCanProvisionDevice } from '@/components/hooks/useCanProvisionDevice';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { MergedAssetListActions, type AssetListNode } from '@/features/device/assets/public';
import type { CardOperations } from '@/features/device/asset-status/views';
import { openProvisioning } from '@/features/device/asset-status/public';

interface Sources {
  navigation: OpensScreens;
  closeSearch: () => void;
  toggle: (asset: AssetListNode) => void;
  clear: () => void;
}

/** Made once: new functions would draw every row again. */
export const useCardOperations = ({ navigation, closeSearch, toggle, clear }: Sources): CardOperations => {
  const dispatch = useAppDispatch();
  // Kept in a ref and read at the press, so a change of this right reaches the rows without a new
  // object.
  const canProvision = useLatestRef(useCanProvisionDevice());
  return useMemo(
    () => ({
      // Entering a group ends the search, so the new level is shown without its filter.
      onGroupPress: ({ fq_dg_path }) => {
        closeSearch();
        dispatch(MergedAssetListActions.assetListSetCurrentFQDGPath(fq_dg_path));
      },
      navDeviceDetails: ({ id, ext_datasource }) =>
        navigation.navigate('DeviceDetails', { deviceId: id, isExtDevice: ext_datasource }),
      navProvisioning: (device, linkType) =>
        openProvisioning(device, linkType, { canProvision: canProvision.current, navigation, dispatch }),
      toggleEditMoveDelete: toggle,
      moveHereCancelClicked: clear,
    }),
    [canProvision, clear, closeSearch, dispatch, navigation, toggle],
  );
};
