// What the editor fetches and fills in when it opens.
import { useCallback, useEffect, useRef } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { FIRMWARE } from '@/core/identity/rightNames';
import { useOpenGroup } from '@/features/device/groups/views';
import { GetFirmwareListActions } from '@/features/device/records/public';
import { GetPowertrainComponentsActions } from '../cloud/actions';
import { PowertrainActions } from '../form/actions';
import { useSetGroup } from '../mainForm/useSetGroup';
import { selectCatalogue, selectFirmwares, selectMode, selectPowertrainForm } from '../selectors';

export const useFirstGroup = () => {
  const store = useAppStore();
  const setGroup = useSetGroup();
  const open = useOpenGroup();
  useEffect(() => {
    // Only sets the first group. This runs again with every message about that group, and must not undo the user's
    // pick.
    if (open.fqdgPath && selectPowertrainForm(store.getState()).fqdgPath.value === undefined) setGroup(open);
  }, [open, store, setGroup]);
};

/** Returns a function that asks again when the catalogue of components could not be read. */
export const useCatalogue = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const status = useAppSelector(state => selectCatalogue(state).status);
  const read = useCallback(() => {
    if (slug) dispatch(GetPowertrainComponentsActions.getPowertrainComponents({ slug }));
  }, [slug, dispatch]);
  useEffect(() => {
    if (status === 'INIT') read();
  }, [status, read]);
  return status === 'ERROR' ? read : undefined;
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
