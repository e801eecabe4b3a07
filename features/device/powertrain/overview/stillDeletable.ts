// Whether something may still be deleted while the user is asked about it: others may set up its sensors meanwhile, and
// with these would go what they have measured.
import type { RootState } from '@/core/store';
import { selectAssetList, selectAssetListStatus, selectCachedDevices } from '@/features/device/assets/public';

const haveMeasured = new Set<string | undefined>(['PROVISIONED', 'DE-PROVISIONED']);

/** Nothing is gone as long as the list is on its way. */
const isOnItsWay = (state: RootState) => !['SUCCESS', 'PARTIAL_READY'].includes(selectAssetListStatus(state));

export const isSensorDeletable = (sensorId: number) => (state: RootState) => {
  const sensor = selectCachedDevices(state).find(({ id }) => id === sensorId);
  return sensor ? sensor.provisioning_status === 'NEVER-PROVISIONED' : isOnItsWay(state);
};

export const isPowertrainDeletable = (groupId: string) => (state: RootState) => {
  const powertrain = selectAssetList(state).find(node => node.is_group && node.id === groupId);
  if (!powertrain?.is_group) return isOnItsWay(state);
  const sensors = new Set(powertrain.device_ids?.map(Number));
  return !selectCachedDevices(state).some(
    ({ id, provisioning_status }) => haveMeasured.has(provisioning_status) && sensors.has(Number(id)),
  );
};
