// The first screen after sign-in: the organisation's machines and sensors, one level at a time.
import type { ParamListBase } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, Platform, StyleSheet } from 'react-native';
import { VTSafeAreaView, VTView } from '@/components/core';
import { useCanProvisionDevice } from '@/components/hooks/useCanProvisionDevice';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { eventAssetsOptionInSidebarPressed, nativeEventEmitter } from '@/core/config/events';
import { useNotificationContext, useSlugContext } from '@/core/contexts';
import { closeApp, listenToBackKey } from '@/core/phone/backKey';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { safeScrollTo } from '@/core/utils/scroll';
import { AccessPermit, DEVICE, useCheckAccess } from '@/features/auth/public';
import { AccessDenied, CanAccess } from '@/features/auth/views';
import { MergedAssetListActions } from '../actions';
import { DeviceListFAB } from '../bars/DeviceListFAB';
import { EditMoveDelete } from '../bars/EditMoveDelete';
import { MoveHere } from '../bars/MoveHere';
import type { CardOperations } from '../cards/DeviceAndGroupCard';
import { openProvisioning } from '../openProvisioning';
import { selectAssetList, selectAssetListStatus, selectAssetView, selectCurrentPath } from '../selectors';
import { DeviceListTestIDs } from '../testIds';
import { getBreadcrumb, pathOfCrumb } from '../tree/breadcrumb';
import { isPowertrainAt } from '../tree/lookups';
import type { AssetListNode } from '../types';
import { AssetRows } from './AssetRows';
import { BreadcrumbRow } from './BreadcrumbRow';
import { DeviceListHeader } from './DeviceListHeader';
import { useGroupDialogs } from './useGroupDialogs';
import { useLevelRefresh } from './useLevelRefresh';
import { useSelection } from './useSelection';

const { assetListSetCurrentFQDGPath, assetListSetSearchText, updateDeviceInAssetList } = MergedAssetListActions;

/** A sensor that is being provisioned somewhere changes on the list at once. */
const useProvisioningPushes = () => {
  const dispatch = useAppDispatch();
  const { notification } = useNotificationContext();
  useEffect(() => {
    const { details, resource_id } = notification?.data ?? {};
    if (details && resource_id) dispatch(updateDeviceInAssetList([{ id: Number(resource_id), provisioning_status: details as never }]));
  }, [dispatch, notification]);
};

const useSearch = (scrollToTop: () => void) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  // Open for one organisation: a switch ends the search.
  const [openFor, setOpenFor] = useState<{ slug?: string }>();
  const isOpen = openFor !== undefined && openFor.slug === slug;
  const setIsOpen = (isWanted: boolean) => setOpenFor(isWanted ? { slug } : undefined);
  useEffect(() => {
    if (!isOpen) dispatch(assetListSetSearchText(''));
  }, [dispatch, isOpen]);
  const search = (text: string) => {
    scrollToTop();
    dispatch(assetListSetSearchText(text));
  };
  return { isOpen, setIsOpen, search };
};

/** The "Assets" item of the sidebar leads to the top, however deep the list stands. */
const useSidebarReturn = (isFocused: boolean, goToTop: () => void) => {
  const latest = useLatestRef(goToTop);
  useEffect(() => {
    if (!isFocused) return;
    const hear = () => latest.current();
    nativeEventEmitter.addListener(eventAssetsOptionInSidebarPressed, hear);
    return () => {
      nativeEventEmitter.removeListener(eventAssetsOptionInSidebarPressed, hear);
      Keyboard.dismiss();
    };
  }, [isFocused, latest]);
};

const useBackKey = (isFocused: boolean, goBack: () => void) => {
  const latest = useLatestRef(goBack);
  useEffect(() => {
    if (!isFocused) return;
    return listenToBackKey(() => {
      latest.current();
      return true;
    });
  }, [isFocused, latest]);
};

export const DeviceList = ({ navigation }: StackScreenProps<ParamListBase>) => {
  const dispatch = useAppDispatch();
  const isFocused = useSafeIsFocused();
  const canProvision = useCanProvisionDevice();
  const list = useRef<FlashListRef<AssetListNode>>(null);
  const scrollToTop = () => safeScrollTo(list, { toTop: true });

  const nodes = useAppSelector(selectAssetList);
  const path = useAppSelector(selectCurrentPath);
  const status = useAppSelector(selectAssetListStatus);
  const view = useLatestRef(useAppSelector(selectAssetView));
  const breadcrumb = useMemo(() => getBreadcrumb(nodes, path), [nodes, path]);
  const isInPowertrain = useMemo(() => isPowertrainAt(nodes, path), [nodes, path]);

  const search = useSearch(scrollToTop);
  const selection = useSelection(isInPowertrain);
  const { clear, toggle, selected, isMoving, isSelecting } = selection;
  const dialogs = useGroupDialogs(navigation, clear);
  const goTo = (newPath: string) => dispatch(assetListSetCurrentFQDGPath(newPath));
  const goToCrumb = (place: number) => goTo(pathOfCrumb(breadcrumb, place));

  useLevelRefresh(isFocused);
  useProvisioningPushes();
  useSidebarReturn(isFocused, () => goTo(''));
  useEffect(() => safeScrollTo(list, { toTop: true }), [path]);
  useEffect(() => {
    if (Platform.OS === 'ios' && status !== 'REFRESHING') safeScrollTo(list, { toTop: true });
  }, [status]);
  useEffect(() => {
    if (!isMoving) return;
    const place = view.current.findIndex(({ id }) => id === selected?.id);
    if (place >= 0) safeScrollTo(list, { toOffset: place });
    // Only the start of a move scrolls; the walk to the target doesn't.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isMoving]);

  useBackKey(isFocused, () => {
    if (selected) clear();
    else if (search.isOpen) search.setIsOpen(false);
    else if (path !== '') goToCrumb(breadcrumb.nameArray.length - 2);
    else if (Platform.OS !== 'ios') {
      console.warn('Back press on Asset List screen, exiting the app');
      closeApp();
    }
  });

  const latest = useLatestRef({ canProvision, closeSearch: () => search.setIsOpen(false) });
  const operations = useMemo<CardOperations>(
    () => ({
      onGroupPress: ({ fq_dg_path }) => {
        latest.current.closeSearch();
        dispatch(assetListSetCurrentFQDGPath(fq_dg_path));
      },
      navDeviceDetails: ({ id, ext_datasource }) => navigation.navigate('DeviceDetails', { deviceId: id, isExtDevice: ext_datasource }),
      navProvisioning: (device, linkType) => openProvisioning(device, linkType, { canProvision: latest.current.canProvision, navigation, dispatch }),
      toggleEditMoveDelete: toggle,
      moveHereCancelClicked: clear,
    }),
    [latest, dispatch, navigation, toggle, clear],
  );

  const canCreateGroup = useCheckAccess(DEVICE.CREATE_GROUP) === AccessPermit.ALLOW;
  const canCreatePowertrain = useCheckAccess(DEVICE.CREATE_POWERTRAIN) === AccessPermit.ALLOW;
  return (
    <VTSafeAreaView>
      <DeviceListHeader
        isSearchBarOpen={search.isOpen}
        openSearch={() => search.setIsOpen(true)}
        closeSearch={() => search.setIsOpen(false)}
        search={search.search}
        navigation={navigation as never}
      />
      <CanAccess action={DEVICE.VIEW_GROUP} no={<AccessDenied isMobile />}>
        <VTView style={styles.content}>
          <BreadcrumbRow names={breadcrumb.nameArray} onCrumbPress={goToCrumb} isFolded={search.isOpen} />
          <AssetRows
            listRef={list}
            operations={operations}
            isEditMoveDelete={isSelecting}
            isMovePressed={isMoving}
            isSearchBarOpen={search.isOpen}
            navigation={navigation}
          />
          {isSelecting ? <EditMoveDelete {...dialogs} onMovePressed={selection.startMove} cancelMoveHereAndSelection={clear} /> : null}
          {isMoving ? (
            <MoveHere isOffered={selection.canMoveHere} moveHereClicked={selection.moveHere} cancelClicked={clear} testID={DeviceListTestIDs.MOVE_HERE} />
          ) : null}
          {canCreateGroup || canCreatePowertrain ? (
            <DeviceListFAB
              isInPowertrain={isInPowertrain}
              selectedDeviceGroupCount={selected ? 1 : 0}
              navigation={navigation}
              hidden={search.isOpen}
              testID={DeviceListTestIDs.DEVICE_LIST_FAB}
            />
          ) : null}
        </VTView>
      </CanAccess>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({ content: { flex: 1 } });
