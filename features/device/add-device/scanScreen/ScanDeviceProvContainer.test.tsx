import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { eventDeviceOrientationUpdate, nativeEventEmitter } from '@/core/config/events';
import { dismissDialog } from '@/core/feedback/dialogs';
import { keyIsLocationDisclosureAgreed, keyOfflineOrgList } from '@/core/config/storageKeys';
import type { ScreenProps } from '@/core/navigation';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import { files } from '@/core/phone/files';
import { keyValue } from '@/core/phone/keyValue';
import type { DeviceRecord } from '@/core/records/device';
import type { StoreAction } from '@/core/reducer';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import { getInitialPhotoData, type PhotosData, readLeftPhotos } from '@/features/device/photos/public';
import { selectWorkingCopy } from '@/features/device/device-settings/public';
import {
  deviceDetailsActions,
  DeviceProfileDownloadActions,
  selectDeviceDetails,
} from '@/features/device/records/public';
import { clearAllOfflineDataTables } from '@/framework/offline/cleanup';
import { readTakenPhotos } from '@/framework/offline/takenPhotos';
import {
  BleMasterControllerWrapperActions,
  ConnectionManagerActions,
  ConnectionStateType,
  D2M,
  ReadWriteWrapperActions,
  ScanningHandlerActions,
  ServiceCharsDiscoveryState,
  setServiceAndCharsDiscoveryState,
} from '@/framework/ble/public';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { sampleProfile } from '@/test/sampleProfile';
import { signInAs } from '@/test/signInAs';
import { ProvisionMasterControllerActions as Controller } from '../controller/actions';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { forgetGivenCode, noteGivenCode } from '../givenCode';
import type { ScanDeviceProvParams } from '../routes';
import { WiFiPickerTestIDs } from '../wifi/testIds';
import { WiFiSubmoduleActions } from '../wifi/actions';
import { ScanDeviceProvContainer } from './ScanDeviceProvContainer';

// The photos are a neighbour's: here nothing is captured.
let mockGrid: {
  setIsTakingPhoto: (isTaking: boolean) => void;
  setAllPhotosLoaded: (areLoaded: boolean) => void;
  updatePhotosData: (photos: PhotosData) => void;
  photosData: PhotosData;
};
jest.mock('@/features/device/photos/views', () => ({
  PhotoGridView: (props: typeof mockGrid) => {
    mockGrid = props;
    return null;
  },
}));

// The phone is slow to save.
jest.mock('../offlineInfo/saveOfflineRetakePhotosData', () => ({
  saveOfflineRetakePhotosData: () => new Promise(() => undefined),
}));

quieten('warn', 'error');
beforeAll(() => signInAs('ada'));
beforeEach(async () => {
  await clearAllOfflineDataTables();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const sensor = { id: 'a', localName: 'iot-1C00', name: null, manufacturerData: null } as BLEDevice;
const { updateConnectionState, connectDevice } = ConnectionManagerActions;
const heard = [ScanningHandlerActions.scanEnabled(), ScanningHandlerActions.updateScannedDeviceList([sensor])];
const linkUp = [
  updateConnectionState(ConnectionStateType.CONNECTED, sensor),
  setServiceAndCharsDiscoveryState(ServiceCharsDiscoveryState.RW_READY),
];
const linkDown = [updateConnectionState(ConnectionStateType.DISCONNECTED), ...heard];

type Removal = (event: { data: { action: { type: string } } }) => void;

const attach = { softDeviceInfo: { id: 7 } as DeviceRecord, provisionLinkType: ProvisionLinkType.ATTACH_DEVICE };

const draw = (params: ScanDeviceProvParams = attach) => {
  const removals: Removal[] = [];
  const navigate = jest.fn();
  const navigation = {
    navigate,
    goBack: jest.fn(),
    addListener: (_: string, listener: Removal) => {
      removals.push(listener);
      return () => undefined;
    },
  } as unknown as ScreenProps<'ScanDeviceProvScreen'>['navigation'];
  const route = { key: 'scan', name: 'ScanDeviceProvScreen', params } as const;
  const drawn = renderInApp(<ScanDeviceProvContainer navigation={navigation} route={route} />, {
    slug: { slug: 'acme' },
  });
  const send = (...actions: readonly StoreAction[]) => act(() => actions.forEach(drawn.dispatch));
  /** What the screen asks for by itself in this time. */
  const pass = (ms: number) => {
    drawn.dispatched.length = 0;
    act(() => jest.advanceTimersByTime(ms));
    return drawn.dispatched.map(({ type }) => type);
  };
  const remove = (type: string) => act(() => removals.forEach(listener => listener({ data: { action: { type } } })));
  return { ...drawn, navigate, send, pass, remove };
};

/** With the photos on screen, for which nothing is asked before. */
const open = async (params?: ScanDeviceProvParams) => {
  mockGrid = undefined as never;
  const drawn = draw(params);
  // Small steps: the clock may stand still, but not the phone's storage.
  await waitFor(() => expect(mockGrid).toBeDefined(), { timeout: 10_000, interval: 1 });
  return drawn;
};

it('connects nothing while the installer reads why it failed', async () => {
  const { send, pass, dispatched } = await open();
  send(...linkUp);
  send(Controller.provisionMasterControllerFailure('Device Disconnected', ''), ...linkDown);
  expect(pass(20_000)).toEqual([]);
  // A link that was on its way comes up too late.
  send(...linkUp);
  expect(dispatched.map(({ type }) => type)).not.toContain(Controller.startProvisionMasterController.type);
  send(...linkDown, Controller.resetProvisionMasterController());
  expect(pass(5000)).toEqual([connectDevice.type]);
});

it('connects nothing while a photo is taken, which a set-up that has begun would leave behind', async () => {
  const { send, pass } = await open();
  act(() => mockGrid.setIsTakingPhoto(true));
  send(...heard);
  expect(pass(20_000)).toEqual([]);
  act(() => mockGrid.setIsTakingPhoto(false));
  expect(pass(5000)).toEqual([connectDevice.type]);
});

it('does not begin anew with a sensor that drops its link while its photos are saved', async () => {
  await keyValue.setItem(keyOfflineOrgList, JSON.stringify([{ org_uuid: 'org-1', slug: 'acme', name: 'Acme' }]));
  const { send, pass } = await open({ isOfflinePhotoSync: true });
  send(...linkUp);
  const own = { prov_state: 'provisioned', serial_no: 'SN1', org_uuid: 'org-1', device_id: 7 } as const;
  const jsonData = { response_type: D2M.devinfo, result: { error_code: 0 }, ...own };
  send(ReadWriteWrapperActions.readWrapperData({ swModuleType: 'Prov', jsonData }));
  await act(() => jest.advanceTimersByTimeAsync(100));
  screen.getByText('Saving device data');
  send(...linkDown);
  expect(pass(20_000)).toEqual([]);
});

it('writes down each photo as it is taken, so that no end of the app takes it away', async () => {
  jest.useRealTimers();
  await files.writeText('/caches/taken.jpg', 'picture');
  await open();
  act(() =>
    mockGrid.updatePhotosData({ ...getInitialPhotoData(), install: { locallySelectedUri: '/caches/taken.jpg' } }),
  );
  await waitFor(async () => expect(await readLeftPhotos()).toMatchObject([{ deviceId: 7, slug: 'acme' }]));
});

it.each([
  ['Yes, use them', 1, true],
  ['No, ask me later', 1, false],
  ['Delete them', 0, false],
])('asks about photos whose sensor was never connected, and hears "%s"', async (text, left, areShown) => {
  jest.useRealTimers();
  URL.createObjectURL = () => 'blob:taken';
  await files.writeText('/caches/taken.jpg', 'picture');
  const visit = await open({ isOfflinePhotoSync: true });
  const install = { locallySelectedUri: '/caches/taken.jpg' };
  act(() => mockGrid.updatePhotosData({ ...getInitialPhotoData(), install }));
  await waitFor(async () => expect(await readTakenPhotos()).toHaveLength(1));
  visit.unmount();
  // Nobody knows whose they are: no sign-in may send them.
  expect(await readLeftPhotos()).toEqual([]);

  mockGrid = undefined as never;
  const { state, send, remove } = draw({ isOfflinePhotoSync: true });
  await waitFor(() => expect(state().framework.dialog).toHaveLength(1));
  const [question] = state().framework.dialog;
  expect([question?.message, mockGrid]).toEqual([expect.stringMatching(/^1 photo of /), undefined]);
  act(() => question?.buttons?.find(button => button.text === text)?.onPress());
  await waitFor(() => expect(mockGrid?.photosData.install.locallySelectedUri !== undefined).toBe(areShown));
  expect(await readTakenPhotos()).toHaveLength(left);
  send(dismissDialog());
  remove('GO_BACK');
  // Whoever goes back reads how to go on with them, and is asked again the next time.
  const told = () => state().framework.toasts.map(({ message }) => message);
  await waitFor(() => expect(told()).toHaveLength(left));
  expect(told().every(message => message?.includes('"Add / Replace Photos" goes on with them'))).toBe(true);
  expect(await readTakenPhotos()).toHaveLength(left);
});

it('asks before photos of a set-up that was left are shown for the same sensor, and sends none unasked', async () => {
  jest.useRealTimers();
  URL.createObjectURL = () => 'blob:taken';
  await files.writeText('/caches/taken.jpg', 'picture');
  const first = await open();
  const install = { locallySelectedUri: '/caches/taken.jpg' };
  act(() => mockGrid.updatePhotosData({ ...getInitialPhotoData(), install }));
  await waitFor(async () => expect(await readTakenPhotos()).toHaveLength(1));
  first.remove('GO_BACK');
  first.unmount();
  await waitFor(async () => expect(await readLeftPhotos()).toEqual([]));
  (await open({ ...attach, softDeviceInfo: { id: 8 } as DeviceRecord })).unmount();

  mockGrid = undefined as never;
  const ask = async () => {
    const drawn = draw();
    await waitFor(() => expect(drawn.state().framework.dialog).toHaveLength(1));
    return { ...drawn, question: drawn.state().framework.dialog[0]! };
  };
  // A link leads away from the question.
  const unanswered = await ask();
  unanswered.remove('NAVIGATE');
  unanswered.unmount();
  expect(unanswered.dispatched.map(({ type }) => type)).not.toContain(
    UploadOfflinePhotoActions.uploadOfflinePhotos.type,
  );
  const { question } = await ask();
  expect([question.message, mockGrid]).toEqual([expect.stringContaining('you took 1 photo and went back'), undefined]);
  act(() => question.buttons?.[0]?.onPress());
  await waitFor(() => expect(mockGrid?.photosData.install.locallySelectedUri).toBe('blob:taken'));
});

const captureAll = () =>
  act(async () => {
    const taken = { locallySelectedUri: 'file:///taken.jpg' };
    mockGrid.updatePhotosData({ overall_machine: taken, install: taken, name_plate: taken, additional_photo: [] });
    mockGrid.setAllPhotosLoaded(true);
    nativeEventEmitter.emit(eventDeviceOrientationUpdate, { id: '1.1', machineType: 'Rotating Machine' });
  });

it.each([
  ['stay, with their unsaved settings, after photos of another one', { isOfflinePhotoSync: true }, [8, true]],
  ['stay after the set-up of another one', attach, [8, true]],
  ['are read anew after its own set-up', { ...attach, softDeviceInfo: { id: 8 } as DeviceRecord }, [undefined, false]],
])('the open details of a sensor %s', async (_, params, expected) => {
  const { send, state, unmount } = await open(params);
  send(
    deviceDetailsActions.fetchDeviceDetails('acme', 8),
    DeviceProfileDownloadActions.deviceProfileDownloadSuccess(sampleProfile({})),
  );
  unmount();
  expect([selectDeviceDetails(state()).deviceId, Boolean(selectWorkingCopy(state()))]).toEqual(expected);
});

it('leaves a sensor alone after "Cancel" until the installer asks for it', async () => {
  const { send, pass, dispatched } = await open();
  await captureAll();
  send(connectDevice(sensor), ...linkUp, WiFiSubmoduleActions.ssidListReceived([{ SSID: '' }, { SSID: 'Guests' }]));
  expect(screen.getAllByTestId(new RegExp(`^${WiFiPickerTestIDs.NETWORK}`)).length).toBe(1);
  fireEvent.press(screen.getByTestId(WiFiPickerTestIDs.BTN_CANCEL));
  send(...linkDown);
  expect(pass(20_000)).toEqual([]);
  fireEvent.press(screen.getByText('Connect to iot-1C00 again'));
  expect(dispatched).toEqual([connectDevice(sensor)]);
});

it('takes no password that no network has, and asks when there is none', async () => {
  const { send, dispatched, state } = await open();
  await captureAll();
  send(connectDevice(sensor), ...linkUp, WiFiSubmoduleActions.ssidListReceived([{ SSID: 'Guests' }]));
  fireEvent.press(screen.getByTestId(`${WiFiPickerTestIDs.NETWORK}/Guests`));
  const join = (passwd: string) => {
    fireEvent.changeText(screen.getByTestId(WiFiPickerTestIDs.INPUT_PASSWORD), passwd);
    fireEvent.press(screen.getByTestId(WiFiPickerTestIDs.BTN_JOIN));
  };
  const joined = () => dispatched.filter(({ type }) => type === WiFiSubmoduleActions.submitWiFiConfig.type);
  join('ab');
  screen.getByText('It has at least 8 characters');
  join('');
  expect(joined()).toEqual([]);
  act(() => state().framework.dialog[0]?.buttons?.[1]?.onPress());
  expect(joined()).toEqual([WiFiSubmoduleActions.submitWiFiConfig({ ssid: 'Guests', passwd: '' }, false)]);
});

it('uses a password that the phone remembers, but shows it to nobody', async () => {
  const { send, dispatched } = await open();
  await captureAll();
  const plant = { SSID: 'Plant floor', saved_password: 'floor-pass' };
  send(connectDevice(sensor), ...linkUp, WiFiSubmoduleActions.ssidListReceived([plant]));
  fireEvent.press(screen.getByTestId(`${WiFiPickerTestIDs.NETWORK}/${plant.SSID}`));
  expect(JSON.stringify(screen.toJSON()).includes(plant.saved_password)).toBe(false);
  const join = () => fireEvent.press(screen.getByTestId(WiFiPickerTestIDs.BTN_JOIN));
  join();
  const { submitWiFiConfig } = WiFiSubmoduleActions;
  expect(dispatched).toContainEqual(submitWiFiConfig({ ssid: plant.SSID, passwd: 'floor-pass' }, true));
  send(WiFiSubmoduleActions.ssidListReceived([plant]));
  fireEvent.press(screen.getByTestId(`${WiFiPickerTestIDs.NETWORK}/${plant.SSID}`));
  fireEvent.press(screen.getByTestId(WiFiPickerTestIDs.BTN_OTHER_PASSWORD));
  expect(screen.getByTestId(WiFiPickerTestIDs.INPUT_PASSWORD).props.value ?? '').toBe('');
  fireEvent.changeText(screen.getByTestId(WiFiPickerTestIDs.INPUT_PASSWORD), 'other-pass');
  join();
  expect(dispatched).toContainEqual(submitWiFiConfig({ ssid: plant.SSID, passwd: 'other-pass' }, true));
});

it('looks for no sensor once it has gone, also when the question about the position is answered later', async () => {
  const { phonePermissions } = globalThis as unknown as { phonePermissions: { location?: string } };
  phonePermissions.location = 'denied';
  await keyValue.removeItem(keyIsLocationDisclosureAgreed);
  const { dispatched, unmount } = await open();
  await captureAll();
  const shown = dispatched as { payload?: { title?: string; buttons: { onPress: () => void }[] } }[];
  const dialog = shown.find(({ payload }) => payload?.title === 'Location Disclosure')!;
  unmount();
  dialog.payload!.buttons[0]!.onPress();
  expect(dispatched).not.toContainEqual(BleMasterControllerWrapperActions.startBLEFramework(true));
  delete phonePermissions.location;
});

it.each([
  ['NAVIGATE', 'no sensor has', 1],
  ['GO_BACK', 'no sensor has', 0],
  ['GO_BACK', 'a lost sensor has', 1],
])('keeps the photos of a screen that goes by %s while %s its code: %i', async (type, who, times) => {
  if (who === 'a lost sensor has') noteGivenCode({ deviceId: 7, serialNumber: '1001', orgUUID: 'org-1' });
  const { remove, dispatched } = await open();
  const photosData = { ...getInitialPhotoData(), install: { locallySelectedUri: '/caches/taken.jpg' } };
  act(() => mockGrid.updatePhotosData(photosData));
  remove(type);
  forgetGivenCode();
  const kept = UploadOfflinePhotoActions.uploadOfflinePhotos({ photosData, deviceId: 7, slug: 'acme' });
  expect(dispatched.filter(action => action.type === kept.type)).toEqual(Array.from({ length: times }, () => kept));
});

it.each([
  ['hands over nothing when no photo was taken or removed', [], 0],
  ['removes an optional photo that the installer has removed', [{ toBeDeletedImageNames: ['old.jpeg'] }], 1],
])('a screen that a link leads away from %s', async (_, additional_photo, times) => {
  const { remove, dispatched } = await open();
  act(() => mockGrid.updatePhotosData({ ...getInitialPhotoData(), additional_photo }));
  remove('NAVIGATE');
  const { type } = UploadOfflinePhotoActions.uploadOfflinePhotos;
  expect(dispatched.filter(action => action.type === type)).toHaveLength(times);
});

it('opens the orientation once: whoever closes it is not asked again when photos of the cloud come late', async () => {
  const { navigate } = await open();
  const taken = { locallySelectedUri: 'file:///taken.jpg' };
  const photos = { overall_machine: taken, install: taken, name_plate: taken, additional_photo: [] };
  act(() => mockGrid.updatePhotosData(photos));
  for (const areLoaded of [true, false, true]) act(() => mockGrid.setAllPhotosLoaded(areLoaded));
  expect(navigate.mock.calls).toEqual([['DeviceOrientationScreen', expect.anything()]]);
  // A refused photo was discarded, and another one taken.
  for (const install of [{}, taken]) act(() => mockGrid.updatePhotosData({ ...photos, install }));
  expect(navigate).toHaveBeenCalledTimes(2);
});
