import { PaginatedListFooter } from '@/components/screen-state/ListFooters';
import { useAppSelector } from '@/core/store';
import {
  selectAssetListStatus,
  selectAwaitsSensors,
  selectIsSearchIncomplete,
  selectLevelStatus,
} from '@/features/device/assets/public';

// "ERROR" counts too: if one of the lists has failed, the sensors of this level may still arrive.
const readable = new Set<string>(['SUCCESS', 'PARTIAL_READY', 'ERROR']);

/** Says below the rows that more sensors may follow. */
export const DeviceListFooter = () => {
  const isLooking = useAppSelector(
    state =>
      selectAwaitsSensors(state) ||
      selectIsSearchIncomplete(state) ||
      (selectLevelStatus(state) === 'PROGRESS' && readable.has(selectAssetListStatus(state))),
  );
  return <PaginatedListFooter footerText={isLooking ? 'Looking for more sensors' : ''} isShowSpinner={isLooking} />;
};
