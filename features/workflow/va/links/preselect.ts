// Waits for the lists to choose from and ticks what a link names.
import { call, put, take, type SagaGenerator } from 'typed-redux-saga';
import { toast, TOAST_VA_ERROR } from '@/core/feedback/toasts';
import type { FetchStatus, StoreAction } from '@/core/reducer';
import type { AnyCreator } from '@/core/sagas/operation';
import { type RootState, selectState } from '@/core/store';
import { selectCachedDevices } from '@/features/device/assets/public';
import { VAMasterControllerActions } from '../controller/actions';
import { getVASensorListState, getVATraceListState } from '../selectors';
import { VASensorListActions } from '../sensors/actions';
import { VAAddTracetActions } from '../traces/actions';
import type { VASensorListDevice, VASensorListEntry, VATraceEntry } from '../types';
import { kindOf, type VASource } from '../vaSource';
import { VARouteParamHandlerActions } from './actions';
import { devicesOfKeys, inOrderOfKeys, parseSensorKeys } from './sensorKeys';

/**
 * Every message from this function shares one toast id with the other toasts that use
 * TOAST_VA_ERROR.
 */
export const loadingError = (message: string) =>
  toast({ title: 'Unable to load data', message, kind: 'error', id: TOAST_VA_ERROR });

/**
 * What tick has to know about one list, so that sensors and traces go through the same steps. E
 * ties the entries that are read to those that toggle accepts.
 */
interface ListToTick<E extends VASensorListEntry> {
  name: 'Sensor' | 'Trace';
  read: (state: RootState) => { status: FetchStatus; devices: readonly VASensorListDevice<E>[] };
  /**
   * The list's ready action and its failure action. Whichever comes first ends the wait in tick,
   * so both must be here: without the failure a broken fetch would leave the handler waiting.
   */
  answers: readonly [AnyCreator, AnyCreator];
  toggle: (deviceID: number, sensors: readonly E[], isSelected: boolean) => StoreAction;
  /** Why the list may lack what the keys name, where that is known. */
  lack?: (state: RootState, keys: string) => string | undefined;
}

/**
 * Waits for the list and ticks what the keys name. Returns false if that fails, after telling the user why: the link
 * can't be followed then.
 */
function* tick<E extends VASensorListEntry>(list: ListToTick<E>, keys: string): SagaGenerator<boolean> {
  const { status } = yield* selectState(list.read);
  // INIT counts as waiting too, because the fetch may not have started yet. Nothing here requests
  // the list, so some other code has to. With SUCCESS or ERROR the answer is already in the store,
  // and a take would wait for an action that has passed.
  if (status === 'INIT' || status === 'PROGRESS') yield* take(list.answers.map(({ type }) => type));
  // Read again, since the status and devices from before the wait are out of date once an answer
  // has come.
  const loaded = yield* selectState(list.read);
  const named = parseSensorKeys(keys, loaded.devices);
  if (loaded.status === 'SUCCESS' && named.length > 0) {
    // The parsed devices come in the order of the list, so they are sorted back into that of the
    // link. With the keys "7_12,3_5", device 7 is toggled before device 3 even if the list has 3
    // first.
    for (const { deviceID, sensorList } of inOrderOfKeys(keys, named))
      yield* put(list.toggle(deviceID, sensorList, true));
    return true;
  }
  // The list's own explanation wins if it has one. The general sentence stands in when there is no
  // lack function or when it returns undefined.
  const lack =
    (yield* selectState(state => list.lack?.(state, keys))) ?? `No matching ${list.name.toLowerCase()}s found!`;
  yield* put(loadingError(loaded.status === 'ERROR' ? `${list.name} list fetching failed!` : lack));
  // The failure is put here, next to the toast, so a caller that gets false only has to stop and
  // must not report again.
  yield* put(VARouteParamHandlerActions.vaRouteParamHandlingFailure());
  return false;
}

/** Alarms also come from machines that nobody has modelled yet. */
const withoutPowertrain = (state: RootState, keys: string): string | undefined => {
  const named = devicesOfKeys(keys);
  // The ids are turned into numbers because the keys are parsed to numbers, and includes compares
  // strictly.
  const device = selectCachedDevices(state).find(({ id }) => named.includes(Number(id)));
  // Undefined means that no reason is known: the device is not cached, or it has its powertrain.
  // The user then gets the general message.
  if (!device || device.is_in_powertrain) return undefined;
  return `The machine of "${device.name}" has no powertrain yet, which an analysis needs.`;
};

const sensors = (vaSource: VASource): ListToTick<VASensorListEntry> => ({
  name: 'Sensor',
  read: state => {
    const { status, fullVASensorList } = getVASensorListState(state);
    return { status, devices: fullVASensorList };
  },
  answers: [VASensorListActions._getSelectSensorListReady, VASensorListActions._getSelectSensorListFailure],
  toggle:
    kindOf(vaSource).choice === 'sensors'
      ? VASensorListActions.toggleMultiSensorsSelect
      : VASensorListActions.toggleSingleSensorsSelect,
  lack: withoutPowertrain,
});

const traces: ListToTick<VATraceEntry> = {
  name: 'Trace',
  read: state => {
    const { status, fullVAAddTraceList } = getVATraceListState(state);
    return { status, devices: fullVAAddTraceList };
  },
  answers: [VAAddTracetActions._getAddTraceListReady, VAAddTracetActions._getAddTraceListFailure],
  toggle: VAAddTracetActions.toggleTraceSensorsSelect,
};

/**
 * Ticks the sensors in their list and then copies the selection into the settings of the analysis.
 * After false the settings are untouched, and tick has already told the user.
 */
export function* waitForVASensorList(keys: string, vaSource: VASource): SagaGenerator<boolean> {
  if (!(yield* call(tick<VASensorListEntry>, sensors(vaSource), keys))) return false;
  // Read after tick has put its toggles, so that the copy holds what they selected.
  const { selectedSensors } = yield* selectState(getVASensorListState);
  // `false` keeps the other settings, which come from the link too.
  yield* put(VAMasterControllerActions.modifyVASetting('selectedSensors', selectedSensors, false));
  return true;
}

export function* waitForVATraceList(keys: string): SagaGenerator<boolean> {
  if (!(yield* call(tick<VATraceEntry>, traces, keys))) return false;
  const { _selectedAddTrace } = yield* selectState(getVATraceListState);
  yield* put(VAMasterControllerActions.modifyVASetting('selectedTraces', _selectedAddTrace));
  return true;
}
