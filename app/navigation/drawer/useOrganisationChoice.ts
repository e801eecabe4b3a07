// Chooses an organisation after sign-in, and returns to the current one when a switch has failed.
import { useCallback, useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { keyIsOrgPresent } from '@/core/config/storageKeys';
import { useSlugContext } from '@/core/contexts';
import { toast } from '@/core/feedback/toasts';
import { selectIsWorkUnsaved } from '@/core/feedback/unsavedWork';
import { describeError } from '@/core/logging/describeError';
import { globalNavigationRef } from '@/core/navigationRef';
import { keyValue } from '@/core/phone/keyValue';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import {
  entryToSelect,
  findOrgBySlug,
  type OrgEntry,
  OrgSelectActions,
  selectOrgList,
  selectOrgSelector,
  selectSelectedOrg,
} from '@/features/organisation/public';
import { clearTheWay } from '../../links/clearTheWay';

const rememberIsOrgPresent = (isPresent: boolean) =>
  keyValue
    .setItem(keyIsOrgPresent, String(isPresent))
    .catch(error => console.warn('Error storing the org mark:', describeError(error)));

const useSelectOrgSubOrg = () => {
  const { setSlug } = useSlugContext();
  const dispatch = useAppDispatch();
  return useCallback(
    (entry: OrgEntry) => {
      setSlug?.(entry.slug);
      dispatch(OrgSelectActions.switchOrgSuccess(entry));
    },
    [setSlug, dispatch],
  );
};

export const useOrganisationChoice = () => {
  const { slug, setSlug } = useSlugContext();
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const selected = useAppSelector(selectSelectedOrg);
  const selectOrgSubOrg = useSelectOrgSubOrg();
  const { status, orgList } = useAppSelector(selectOrgList);
  const selection = useAppSelector(state => selectOrgSelector(state).status);

  useEffect(() => {
    if (status !== 'SUCCESS' || slug) return;
    void rememberIsOrgPresent(orgList.length > 0);
    const entry = entryToSelect(orgList);
    if (entry && orgList.length === 1) console.debug('Only One Org Present slug =', entry.slug);
    if (entry) selectOrgSubOrg(entry);
    if (orgList.length > 0) return;
    dispatch(OrgSelectActions.noOrgFound());
    // Alone in its stack: on the asset list below it, which stays empty, the back key would strand the user.
    globalNavigationRef.navigate('DeviceStack', { state: { routes: [{ name: 'NoOrgScreen' }] } });
  }, [status, orgList, slug, selectOrgSubOrg, dispatch]);

  // Somebody has taken the user out of it: every request there would be refused.
  const isOutside = status === 'SUCCESS' && slug !== undefined && !findOrgBySlug(orgList, slug);
  const leave = useLatestRef(() => {
    // A question or a sheet that stayed would be answered in the next organisation. A job at a sensor keeps its own.
    const state = store.getState();
    if (!selectIsWorkUnsaved(state)) clearTheWay(state.framework.dialog, dispatch);
    dispatch(
      toast({ title: '', message: `You no longer belong to ${selected?.name ?? 'this organization'}.`, kind: 'info' }),
    );
    const next = entryToSelect(orgList) ?? orgList[0];
    if (next) selectOrgSubOrg(next);
    else setSlug?.(undefined);
  });
  useEffect(() => {
    if (isOutside) leave.current();
  }, [isOutside, leave]);

  useEffect(() => {
    if (selection !== 'UNKNOWN' && selection !== 'ERROR') return;
    const org = slug ? findOrgBySlug(orgList, slug) : null;
    if (!org) return;
    const subOrg = org.suborgs?.find(candidate => candidate.slug === slug);
    console.debug('prevOrgSubOrg =', subOrg);
    console.info(`Switching to prev switched org/suborg as org selector status: ${selection}`);
    selectOrgSubOrg(subOrg ?? org);
  }, [selection, orgList, slug, selectOrgSubOrg]);
};
