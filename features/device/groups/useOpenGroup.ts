import { useMemo, useState } from 'react';
import { useAppSelector } from '@/core/store';
import { useOwnerName } from '@/features/device/asset-status/views';
import { openGroupAt, selectAssetList, selectCurrentPath } from '@/features/device/assets/public';
import { type GroupPick, nothingPicked } from './groupPick';

const useGroupOfList = (): GroupPick => {
  const openPath = useAppSelector(selectCurrentPath);
  const assets = useAppSelector(selectAssetList);
  const group = useMemo(() => openGroupAt(assets, openPath), [assets, openPath]);
  const owner = useOwnerName(group?.suborg_uuid) ?? '';
  const { fq_dg_path: path, name = '', id } = group ?? {};
  return useMemo(
    () =>
      path
        ? { fqdgPath: path, selectedGroupName: name, selectedOrgName: owner, selectedGroupId: String(id) }
        : nothingPicked,
    [path, name, owner, id],
  );
};

/**
 * The group that the device list has open: what is created goes there until another one is picked. Nothing is put into
 * a machine. When somebody else deletes the group, the list steps up, but the form still means that one.
 */
export const useOpenGroup = (): GroupPick => {
  const open = useGroupOfList();
  const isListEmpty = useAppSelector(state => selectAssetList(state).length === 0);
  const [held, setHeld] = useState(open);
  const isOther = held.selectedGroupId !== '' && held.selectedGroupId !== open.selectedGroupId;
  // An empty list means another organisation, or a new start.
  if (held !== open && (!isOther || isListEmpty)) setHeld(open);
  return held;
};
