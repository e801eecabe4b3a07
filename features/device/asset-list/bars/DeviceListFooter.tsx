import { PaginatedListFooter } from '@/components/component';
import { useAppSelector } from '@/core/store';
import { selectAssetListStatus, selectAwaitsSensors, selectLevelStatus } from '@/features/device/assets/public';

// "ERROR" too: where one list failed, a level still brings its own sensors.
const readable = new Set<string>(['SUCCESS', 'PARTIAL_READY', 'ERROR']);

/** Rows are there already, and more may follow. */
export const DeviceListFooter = () => {
  const isLooking = useAppSelector(
    state =>
      selectAwaitsSensors(state) ||
      (selectLevelStatus(state) === 'PROGRESS' && readable.has(selectAssetListStatus(state))),
  );
  return <PaginatedListFooter footerText={isLooking ? 'Looking for more sensors' : ''} isShowSpinner={isLooking} />;
};
