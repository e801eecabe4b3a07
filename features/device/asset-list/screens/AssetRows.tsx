// The level on screen as a recycling list.
import type { FlashListRef } from '@shopify/flash-list';
import { memo, type Ref, useCallback, useMemo } from 'react';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { useSlugContext } from '@/core/contexts';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import {
  MergedAssetListActions,
  selectAreGroupsUnread,
  selectAreSensorsUnread,
  selectAssetListStatus,
  selectAssetSearchText,
  selectAssetView,
  selectAwaitsSensors,
  selectCurrentPath,
  type AssetListNode,
} from '@/features/device/assets/public';
import { UnreadAssets } from '@/features/device/assets/views';
import { DeviceListFooter } from '../bars/DeviceListFooter';
import { type CardOperations, DeviceAndGroupCard, AssetImage } from '@/features/device/asset-status/views';
import { DeviceListTestIDs } from '@/features/device/groups/public';

interface AssetRowsProps {
  listRef: Ref<FlashListRef<AssetListNode>>;
  operations: CardOperations;
  isEditMoveDelete: boolean;
  isMovePressed: boolean;
  isSearchBarOpen: boolean;
  navigation: OpensScreens;
}

const read = new Set<string>(['SUCCESS', 'PARTIAL_READY', 'ERROR']);

/** Group 5 and sensor 5 both exist. */
const keyOf = (asset: AssetListNode) => `${asset.is_group ? 'G' : 'D'}${asset.id}`;

/**
 * What stands above the rows, such as the picture of a machine. It is no row itself, because rows are made anew while
 * the list scrolls.
 */
const AboveRows = ({ isSearchBarOpen, navigation }: Pick<AssetRowsProps, 'isSearchBarOpen' | 'navigation'>) => {
  const first = useAppSelector(state => selectAssetView(state)[0]);
  const isRead = useAppSelector(state => read.has(selectAssetListStatus(state)) && !selectAwaitsSensors(state));
  const isUnread = useAppSelector(state => selectAreGroupsUnread(state) || selectAreSensorsUnread(state));
  if (isUnread) return <UnreadAssets />;
  if (!first) return isRead ? <VTNoRecords customMessage="No Assets" /> : null;
  return (
    <>
      {isSearchBarOpen ? <VTPadder padding={5} /> : null}
      {!first.is_group && first.fq_dg_path ? (
        <AssetImage
          key={first.fq_dg_path}
          deviceAndGroup={first}
          navigation={navigation}
          isSearchBarOpen={isSearchBarOpen}
        />
      ) : null}
    </>
  );
};

export const AssetRows = memo((props: AssetRowsProps) => {
  const { listRef, operations, isEditMoveDelete, isMovePressed, isSearchBarOpen, navigation } = props;
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const rows = useAppSelector(selectAssetView);
  const status = useAppSelector(selectAssetListStatus);
  const path = useAppSelector(selectCurrentPath);
  const searchText = useAppSelector(selectAssetSearchText);
  const extraData = useMemo(() => [isEditMoveDelete, isMovePressed], [isEditMoveDelete, isMovePressed]);

  const drawRow = useCallback(
    ({ item }: { item: AssetListNode }) => (
      <DeviceAndGroupCard
        {...operations}
        deviceAndGroup={item}
        isEditMoveDelete={isEditMoveDelete}
        isMovePressed={isMovePressed}
        navigation={navigation}
        testID={`${DeviceListTestIDs.DEVICE_GRP_CARD}/${convertToUpperCaseAndReplace(item.name)}`}
      />
    ),
    [operations, isEditMoveDelete, isMovePressed, navigation],
  );

  return (
    <VTFlashList<AssetListNode>
      flatListRef={listRef}
      data={rows}
      searchedText={searchText}
      keptPlaces={{
        choice: [path, searchText, status, isMovePressed],
        isOrdered: true,
        areMadeByHand: true,
        hasSelection: isEditMoveDelete,
      }}
      extraData={extraData}
      keyExtractor={keyOf}
      // Groups and sensors use the same kind of row. Its height is then known in advance, and nothing shifts.
      renderItem={drawRow}
      ListHeaderComponent={<AboveRows isSearchBarOpen={isSearchBarOpen} navigation={navigation} />}
      ListFooterComponent={DeviceListFooter}
      contentContainerStyle={{ paddingTop: 4, paddingBottom: 140 }}
      refreshControl={
        <VTRefreshControl
          refreshing={status === 'REFRESHING'}
          onRefresh={() => {
            if (slug) dispatch(MergedAssetListActions.assetListRefresh(slug));
          }}
        />
      }
    />
  );
});
