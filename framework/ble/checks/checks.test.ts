/*
 * Runs the Bluetooth and location checks against a simulated phone. A table covers the pure
 * locationStateOf; the other cases start watchBLEAndLocationSaga through check(), which replaces
 * AppState.addEventListener so that a return to the app can be played by hand. Its radio() gives
 * the states reported since the last call, so consecutive expectations never see the same report
 * twice. The permissions and simulatedPhone are shared by the cases and put back after each one.
 */
import { AppState, type AppStateStatus } from 'react-native';
import type { PermissionName, PermissionState } from '@/core/phone/permissions';
import { simulatedPhone } from '@/core/phone/simulatedPhone';
import { makeSensor, putInRange, radioReducer } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import { BLELocationActions, LocationStateTypes as Location } from './actions';
import { locationStateOf } from './locationState';
import { watchBLEAndLocationSaga } from './saga';

const permissions = (globalThis as unknown as { phonePermissions: Partial<Record<PermissionName, PermissionState>> })
  .phonePermissions;

afterEach(() => {
  // The object is emptied in place, because a new one would not reach code that already holds this
  // reference.
  for (const name of Object.keys(permissions)) delete permissions[name as PermissionName];
  Object.assign(simulatedPhone, { system: 'android', version: 14 });
  jest.restoreAllMocks();
});

// The Android row with a blocked permission and location off expects the permission problem, since
// the permission is looked at before isOn there.
it.each([
  ['android', 'granted', true, true, Location.LOCATION_STATE_ON_HIGH_ACCURACY],
  ['android', 'granted', true, false, Location.LOCATION_STATE_ON_LOW_ACCURACY],
  ['android', 'granted', false, true, Location.LOCATION_STATE_OFF],
  ['android', 'undetermined', true, true, Location.LOCATION_PERMISSION_NOT_GRANTED],
  ['android', 'blocked', false, true, Location.LOCATION_PERMISSION_PERMANENTLY_DENIED],
  ['android', 'approximate', true, true, Location.LOCATION_PERMISSION_APPROXIMATE],
  ['ios', 'granted', true, true, Location.LOCATION_STATE_ON_IOS],
  ['ios', 'blocked', true, true, Location.LOCATION_PERMISSION_NOT_GRANTED],
  ['ios', 'granted', false, true, Location.LOCATION_SERVICE_DISABLED],
] as const)('finds on %s with permission %s, on %p, accurate %p: %i', (os, permission, isOn, isAccurate, state) =>
  expect(locationStateOf({ os, permission, isOn, isAccurate })).toBe(state),
);

const check = async () => {
  let comeBack: (state: AppStateStatus) => void = () => undefined;
  const remove = jest.fn();
  const listen = jest.spyOn(AppState, 'addEventListener').mockImplementation((_, handler) => {
    comeBack = handler as typeof comeBack;
    return { remove } as unknown as ReturnType<typeof AppState.addEventListener>;
  });
  const flow = startWorkflow(watchBLEAndLocationSaga, { reducer: radioReducer });
  putInRange(makeSensor());
  await flow.pass();
  /** What was reported of the radio since the last look. */
  const radio = async () =>
    (await flow.actions()).flatMap(update =>
      update.type === 'UPDATE_BLE_STATE' ? [(update as unknown as { state: string }).state] : [],
    );
  // The arrow reads comeBack at the time of the call. Nothing has been sent to the saga yet, so
  // passing the variable itself would hand out the handler that does nothing.
  return { flow, radio, listen, remove, comeBack: () => comeBack('active') };
};

it("learns of a permission that was given in the phone's settings", async () => {
  permissions.bluetoothConnect = 'denied';
  const { flow, radio, listen, comeBack } = await check();
  flow.send(BLELocationActions.initiateCheckBLEAndLocation(false));
  expect(await radio()).toEqual(['Unauthorized']);
  // Counted once the refusal has set up its listener: the returns that follow must reuse it and
  // add none.
  const listeners = listen.mock.calls.length;
  comeBack();
  comeBack();
  expect(await radio()).toEqual(['Unauthorized', 'Unauthorized']);
  permissions.bluetoothConnect = 'granted';
  comeBack();
  expect(await radio()).toEqual(['PoweredOn']);
  expect(listen).toHaveBeenCalledTimes(listeners);
});

it('asks older phones for nothing', async () => {
  permissions.bluetoothConnect = 'denied';
  simulatedPhone.version = 11;
  const { flow, radio } = await check();
  flow.send(BLELocationActions.initiateCheckBLEAndLocation(true));
  // The denied connect permission plays no part on this version, so the radio's own state arrives
  // instead of Unauthorized.
  expect(await radio()).toEqual(['PoweredOn']);
});

it('waits for the location before it asks for Bluetooth, and can be stopped meanwhile', async () => {
  const { flow, radio, remove, listen } = await check();
  flow.send(BLELocationActions.initiateCheckBLEAndLocation(true));
  flow.send(BLELocationActions.cancelBLEAndLocationCheck());
  // The cancel comes before the first location report, so the Bluetooth check has not started.
  // This one Unknown is the reset that follows the race.
  expect(await radio()).toEqual(['Unknown']);
  // Five times the one-second interval of followLocation, so a timer left running would have had
  // its chance to report.
  await flow.pass(5000);
  expect(await radio()).toEqual([]);
  expect(remove).toHaveBeenCalledTimes(listen.mock.calls.length);
});

it('starts over without a word of the check before', async () => {
  const { flow, radio } = await check();
  flow.send(BLELocationActions.initiateCheckBLEAndLocation(false));
  expect(await radio()).toEqual(['PoweredOn']);
  flow.send(BLELocationActions.initiateCheckBLEAndLocation(false));
  // No Unknown comes between the two checks: takeLatest cancels the first saga, and a cancelled
  // saga skips the resets after its race.
  expect(await radio()).toEqual(['PoweredOn']);
});
