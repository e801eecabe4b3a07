// The first screen after sign-in: the organisation's machines and sensors, one level at a time.
import { useCallback } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { closeApp } from '@/core/phone/backKey';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import { RightsPending } from '@/features/organisation/views';
import {
  MergedAssetListActions,
  selectAssetList,
  selectCurrentPath,
  getBreadcrumb,
  pathOfCrumb,
  isPowertrainAt,
} from '@/features/device/assets/public';
import { DeviceListFAB } from '@/features/device/groups/views';
import { EditMoveDelete } from '../bars/EditMoveDelete';
import { MoveHere } from '../bars/MoveHere';
import { DeviceListTestIDs } from '@/features/device/groups/public';
import { AssetRows } from './AssetRows';
import { BreadcrumbRow } from './BreadcrumbRow';
import { DeviceListHeader } from './DeviceListHeader';
import { useAssetSearch } from './useAssetSearch';
import { useCardOperations } from './useCardOperations';
import { useGroupDialogs } from './useGroupDialogs';
import { useLevelRefresh } from './useLevelRefresh';
import { useListScrolling } from './useListScrolling';
import { useProvisioningPushes } from './useProvisioningPushes';
import { useSelection } from './useSelection';
import { useSidebarReturn } from './useSidebarReturn';

/** Where the list stands in the tree. */
const usePlace = () => {
  const dispatch = useAppDispatch();
  // Compared by content: a store change that leaves the crumbs alike keeps the old object, and
  // with it the identity of goToCrumb below.
  const breadcrumb = useAppSelector(
    state => getBreadcrumb(selectAssetList(state), selectCurrentPath(state)),
    deepEqual,
  );
  const isInPowertrain = useAppSelector(state => isPowertrainAt(selectAssetList(state), selectCurrentPath(state)));
  // Index 0 is the top of the tree and the last index is the level on screen. The step only writes
  // the path to the store; the refresh and scrolling hooks read it from there and react by
  // themselves.
  const goToCrumb = useCallback(
    (index: number) =>
      void dispatch(MergedAssetListActions.assetListSetCurrentFQDGPath(pathOfCrumb(breadcrumb, index))),
    [breadcrumb, dispatch],
  );
  return { names: breadcrumb.nameArray, isInPowertrain, goToCrumb };
};

/**
 * Joins the hooks of the list, each of which owns one concern. Their order follows the data: the
 * selection tells the scrolling whether a move is on, the scrolling gives the search its
 * scrollToTop, and the card operations need the functions of both selection and search. The
 * selection itself lives in the store, so clear works the same from the back key, the bars and the
 * dialogs.
 */
export const DeviceList = ({ navigation }: ScreenProps<'DeviceList'>) => {
  const isFocused = useSafeIsFocused();
  const { names, isInPowertrain, goToCrumb } = usePlace();
  const selection = useSelection(isInPowertrain);
  const { clear, selected, isMoving, isSelecting } = selection;
  const { list, scrollToTop } = useListScrolling(isMoving);
  const search = useAssetSearch(isFocused, scrollToTop);
  const dialogs = useGroupDialogs(navigation, clear);
  // The functions handed over here keep their identity between renders as far as possible, because
  // a changed one makes the operations anew and draws the rows again.
  const operations = useCardOperations({ navigation, closeSearch: search.close, toggle: selection.toggle, clear });

  useLevelRefresh(isFocused);
  useProvisioningPushes();
  // This arrow function is new on each render, which costs nothing: the hook reads it through a
  // ref and does not subscribe again.
  useSidebarReturn(isFocused, () => goToCrumb(0));
  // Each press undoes one thing, the innermost first: the selection (and with it a move in
  // progress), then the search, then one level of the tree. With three names on the breadcrumb the
  // press goes to index 1, the parent of the level on screen. At the top the app closes, except on
  // iOS, where nothing happens.
  useBackKey(() => {
    if (selected) clear();
    else if (search.isOpen) search.close();
    else if (names.length > 1) goToCrumb(names.length - 2);
    else if (Platform.OS !== 'ios') {
      console.warn('Back press on Asset List screen, exiting the app');
      closeApp();
    }
  });

  // Both rights are read into constants because hooks must run on every render. Written directly
  // into the condition below, the second one would be skipped whenever the first allows. Either
  // right is enough to show the button.
  const canCreateGroup = useCheckAccess(DEVICE.CREATE_GROUP) === AccessPermit.ALLOW;
  const canCreatePowertrain = useCheckAccess(DEVICE.CREATE_POWERTRAIN) === AccessPermit.ALLOW;
  return (
    <VTSafeAreaView>
      <DeviceListHeader
        isSearchBarOpen={search.isOpen}
        openSearch={search.open}
        closeSearch={search.close}
        search={search.lookFor}
        navigation={navigation}
      />
      <CanAccess action={DEVICE.VIEW_GROUP} no={<AccessDenied isMobile />} notReady={<RightsPending />}>
        <VTView style={styles.content}>
          <BreadcrumbRow names={names} onCrumbPress={goToCrumb} isFolded={search.isOpen} />
          <AssetRows
            listRef={list}
            operations={operations}
            isEditMoveDelete={isSelecting}
            isMovePressed={isMoving}
            isSearchBarOpen={search.isOpen}
            navigation={navigation}
          />
          {isSelecting ? (
            <EditMoveDelete {...dialogs} onMovePressed={selection.startMove} cancelMoveHereAndSelection={clear} />
          ) : null}
          {isMoving ? (
            <MoveHere
              isOffered={selection.canMoveHere}
              moveHereClicked={selection.moveHere}
              cancelClicked={clear}
              testID={DeviceListTestIDs.MOVE_HERE}
            />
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
