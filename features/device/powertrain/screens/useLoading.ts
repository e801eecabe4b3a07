// What the editor fetches and fills in when it opens.
import { useEffect, useMemo, useRef } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { FIRMWARE } from '@/core/identity/rightNames';
import { useOwnerName } from '@/features/device/asset-status/views';
import { openGroupAt, selectAssetList, selectCurrentPath } from '@/features/device/assets/public';
import { GetFirmwareListActions } from '@/features/device/records/public';
import { GetPowertrainComponentsActions } from '../cloud/actions';
import { PowertrainActions } from '../form/actions';
import { useSetGroup } from '../mainForm/useSetGroup';
import { selectCatalogue, selectFirmwares, selectMode, selectPowertrainForm } from '../selectors';

/** The powertrain goes where the asset list stands, unless that is in a machine, until the user picks another group. */
export const useOpenGroup = () => {
  const store = useAppStore();
  const setGroup = useSetGroup();
  const openPath = useAppSelector(selectCurrentPath);
  const assets = useAppSelector(selectAssetList);
  const group = useMemo(() => openGroupAt(assets, openPath), [assets, openPath]);
  const { fq_dg_path: path, name = '', id = '' } = group ?? {};
  const owner = useOwnerName(group?.suborg_uuid) ?? '';

  useEffect(() => {
    // Messages about the group come in while the user fills in the form: a pick must outlive them.
    if (!path || selectPowertrainForm(store.getState()).fqdgPath.value !== undefined) return;
    setGroup({ fqdgPath: path, selectedGroupName: name, selectedOrgName: owner, selectedGroupId: String(id) });
  }, [path, name, owner, id, store, setGroup]);
};

export const useCatalogue = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const status = useAppSelector(state => selectCatalogue(state).status);
  useEffect(() => {
    if (status === 'INIT' && slug) dispatch(GetPowertrainComponentsActions.getPowertrainComponents({ slug }));
  }, [status, slug, dispatch]);
};

/** New powertrains start with the latest firmware, saved ones show the name of theirs. */
export const useFirmware = (savedUUID = '') => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const mayView = useCheckAccess(FIRMWARE.VIEW) === AccessPermit.ALLOW;
  const isEdit = useAppSelector(selectMode) === 'edit';
  const { status, firmwareList } = useAppSelector(selectFirmwares);
  const hasAsked = useRef(false);

  useEffect(() => {
    if (hasAsked.current || !mayView || !slug || status === 'SUCCESS' || status === 'PROGRESS') return;
    hasAsked.current = true;
    dispatch(GetFirmwareListActions.fetchFirmwareList(slug));
  }, [mayView, slug, status, dispatch]);

  useEffect(() => {
    if (status !== 'SUCCESS') return;
    const firmware = firmwareList.find(({ uuid, is_latest }) => (isEdit ? uuid === savedUUID : is_latest === 1));
    const value = isEdit ? savedUUID : (firmware?.uuid ?? '');
    const name = firmware?.versions.manifest_version ?? '';
    dispatch(PowertrainActions.updateSamplingIntervalFirmwareGRange('firmware', name, value));
  }, [status, firmwareList, isEdit, savedUUID, dispatch]);
};
