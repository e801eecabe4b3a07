// What the cloud tells of sensors and groups, while the lists of them are on their way too.
import type { StoreAction } from '@/core/reducer';
import type { ActionOf } from '@/core/sagas/operation';
import { putWithNews } from '@/core/sagas/putWithNews';
import { MergedAssetListActions as Merged } from './actions';

const { addDeviceInAssetList, updateDeviceInAssetList: update, deleteDeviceFromAssetList } = Merged;

const sensorNews = [addDeviceInAssetList, update, deleteDeviceFromAssetList];
const groupNews = [Merged.addGroupToListAction, Merged.updateGroupInList, Merged.deleteGroupFromList];

type SensorChange = ActionOf<(typeof sensorNews)[number]>;

/** Each change builds the tree anew, and nearly all are updates: those in a row become one. */
const joined = (changes: readonly SensorChange[]): SensorChange[] => {
  const steps: SensorChange[] = [];
  for (const change of changes) {
    const last = steps.at(-1);
    if (last?.type === update.type && change.type === update.type) last.payload.push(...change.payload);
    else steps.push(change.type === update.type ? update([...change.payload]) : change);
  }
  return steps;
};

export const putSensors = (ask: () => Promise<StoreAction>) => putWithNews(sensorNews, ask, joined);
export const putGroups = (ask: () => Promise<StoreAction>) => putWithNews(groupNews, ask);
