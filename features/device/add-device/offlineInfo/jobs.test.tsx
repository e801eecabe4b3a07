import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { keyOfflineOrgList } from '@/core/config/storageKeys';
import { clearAppMediaCache } from '@/core/documents/files';
import { files } from '@/core/phone/files';
import { keyValue } from '@/core/phone/keyValue';
import type { StoreAction } from '@/core/reducer';
import type { BLEDevice } from '@/core/phone/bluetooth.types';
import {
  ConnectionManagerActions,
  ConnectionStateType,
  type D2MResponse,
  ReadWriteWrapperActions,
  ServiceCharsDiscoveryState,
  setServiceAndCharsDiscoveryState,
} from '@/framework/ble/public';
import { bleFrameworkReducer } from '@/framework/ble/store';
import { quieten } from '@/test/quietConsole';
import { dummyRebootProfile } from '../reboot/rebootProfile';
import { RebootDeviceHandler } from '../reboot/RebootDeviceHandler';
import { DeviceRebootHandlerState } from '../reboot/types';
import { OfflineSyncDevInfoValidator } from './OfflineSyncDevInfoValidator';
import { ValidationProgressState as State } from './types';

quieten('warn', 'error');
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const device = { id: 'a', localName: 'iot-1S00' } as BLEDevice;
const linkUp = [
  ConnectionManagerActions.updateConnectionState(ConnectionStateType.CONNECTED, device),
  setServiceAndCharsDiscoveryState(ServiceCharsDiscoveryState.RW_READY),
];
const linkDown = [ConnectionManagerActions.updateConnectionState(ConnectionStateType.DISCONNECTED)];

interface Framework {
  framework: { bleFramework: ReturnType<typeof bleFrameworkReducer> };
}

const draw = (element: React.ReactElement) => {
  const dispatched: StoreAction[] = [];
  const store = createStore((state: Framework | undefined, action: StoreAction): Framework => {
    dispatched.push(action);
    return { framework: { bleFramework: bleFrameworkReducer(state?.framework.bleFramework, action) } };
  });
  const { unmount } = render(<Provider store={store}>{element}</Provider>);
  const send = async (...actions: readonly StoreAction[]) => {
    dispatched.length = 0;
    await act(async () => {
      actions.forEach(store.dispatch);
      await jest.advanceTimersByTimeAsync(200);
    });
    return dispatched.filter(action => !actions.includes(action));
  };
  return { send, unmount };
};

const reply = (jsonData: D2MResponse) => ReadWriteWrapperActions.readWrapperData({ swModuleType: 'Prov', jsonData });
const info = (more: object) =>
  reply({
    response_type: 'd2m_dev_info',
    result: { error_code: 0 },
    prov_state: 'provisioned',
    serial_no: 'SN1',
    org_uuid: 'org-1',
    device_id: 7,
    ...more,
  });

const typesOf = (actions: readonly StoreAction[]) => actions.map(({ type }) => type);

const openValidator = (saveOfflineData = jest.fn(async () => true)) => {
  const states = jest.fn();
  const pop = jest.fn();
  const drawn = draw(
    <OfflineSyncDevInfoValidator
      saveOfflineData={saveOfflineData}
      featureName="The job"
      successToastMessage="Saved"
      setDevInfoValidationInProgress={states}
      removeIOSBeforeNavListener={() => undefined}
      navigation={{ pop }}
    />,
  );
  return { ...drawn, saveOfflineData, pop, states: () => states.mock.calls.splice(0).flat() as State[] };
};

describe('a job without network', () => {
  beforeEach(() =>
    keyValue.setItem(keyOfflineOrgList, JSON.stringify([{ org_uuid: 'org-1', slug: 'acme', name: 'A' }])),
  );

  it('saves what belongs to a sensor of the user, and leaves', async () => {
    const { send, saveOfflineData, states, pop } = openValidator();
    await send(...linkUp);
    await send(info({}));
    expect(states()).toEqual([State.IN_PROGRESS, State.SAVING, State.SUCCESS]);
    expect(saveOfflineData).toHaveBeenCalledWith('SN1', 7, 'org-1', 'acme', 'A');
    expect(pop).toHaveBeenCalledTimes(1);
  });

  it('sends at once what it has saved', async () => {
    const { send } = openValidator();
    await send(...linkUp);
    const started = typesOf(await send(info({})));
    for (const queue of ['ORIENTATION_UPLOAD', 'PHOTO_UPLOAD', 'UPLOAD_LOCATION', 'MARK_OFFLINE_BATTERY_REPLACE'])
      expect(started).toContainEqual(expect.stringContaining(queue));
  });

  it('saves to the end for somebody who has left meanwhile, and closes no other screen', async () => {
    let saved: (isSaved: boolean) => void = () => undefined;
    const { send, unmount, pop } = openValidator(jest.fn(() => new Promise<boolean>(resolve => (saved = resolve))));
    const picture = `${files.folders.caches}taken.jpg`;
    await files.writeText(picture, 'picture');
    await send(...linkUp);
    await send(info({}));
    unmount();
    // The screen in which the picture was taken closes too, and clears the cache.
    const clearing = clearAppMediaCache();
    await send();
    expect(await files.exists(picture)).toBe(true);
    saved(true);
    expect(JSON.stringify(await send())).toContain('Saved');
    expect(pop).not.toHaveBeenCalled();
    await clearing;
  });

  it('refuses the sensor of a stranger, and says so', async () => {
    const { send, saveOfflineData, states } = openValidator();
    await send(...linkUp);
    const actions = await send(info({ org_uuid: 'org-2' }));
    expect(JSON.stringify(actions)).toContain('not a part of any organizations');
    expect([states(), saveOfflineData.mock.calls]).toEqual([[State.IN_PROGRESS, State.FAILED], []]);
  });

  it('tells of a save that failed instead of a success', async () => {
    const { send, states, pop } = openValidator(jest.fn(() => Promise.reject(new Error('disk'))));
    await send(...linkUp);
    expect(JSON.stringify(await send(info({})))).toContain('Failed to save data for The job.');
    expect([states().at(-1), pop.mock.calls]).toEqual([State.FAILED, []]);
  });

  it('sees a time-out although the reset follows at once, and lets the user go', async () => {
    const { send, states } = openValidator();
    await send(...linkUp);
    const { readWrapperError, resetReadWriteWrapper } = ReadWriteWrapperActions;
    const actions = await send(readWrapperError('RWWEC1'), resetReadWriteWrapper(), ...linkDown);
    expect(JSON.stringify(actions)).toContain('Read Timed out');
    expect(states().at(-1)).toBe(State.INIT);
  });

  it('asks nothing of a sensor that only winks', async () => {
    const { send, states } = openValidator();
    const wink = ConnectionManagerActions.connectDevice(device, true);
    const connecting = ConnectionManagerActions.updateConnectionState(ConnectionStateType.CONNECTING, device);
    expect(await send(wink, connecting, ...linkUp)).toEqual([]);
    expect(states()).toEqual([]);
  });
});

describe('a restart', () => {
  const open = async () => {
    const states = jest.fn();
    const { send, unmount } = draw(<RebootDeviceHandler setDevRebootState={states} />);
    await send();
    return { send, unmount, last: () => states.mock.calls.at(-1)?.[0] as DeviceRebootHandlerState };
  };

  it('is asked of new firmware, and is no success before the link ends', async () => {
    const { send, last } = await open();
    const [request] = await send(info({ primary_MCU_fw_version: '1', secondary_MCU_fw_version: '2' }));
    expect(request).toMatchObject({ data: { request_type: 'm2d_reboot' }, isFireAndForget: true });
    expect(await send(ReadWriteWrapperActions.writeWrapperSucces())).toEqual([]);
    expect(last()).toBe(DeviceRebootHandlerState.SUCCESS);
    await act(() => jest.advanceTimersByTimeAsync(15_000));
    expect(last()).toBe(DeviceRebootHandlerState.FAILURE);
  });

  it('follows a profile that older firmware throws away', async () => {
    const { send, last, unmount } = await open();
    const [request] = await send(info({ primary_MCU_fw_version: '1' }));
    expect(request).toMatchObject({ data: { profile: dummyRebootProfile }, retryCount: 3 });
    await send(reply({ response_type: 'd2m_profile_set', result: { error_code: 0 } }));
    expect(last()).toBe(DeviceRebootHandlerState.SUCCESS);
    // A timer that outlives the screen would end the next link, which may be to another sensor.
    unmount();
    expect(jest.getTimerCount()).toBe(0);
  });

  it('is no success when the sensor stays where it is', async () => {
    const { send, last } = await open();
    await send(info({ primary_MCU_fw_version: '1' }));
    await send(reply({ response_type: 'd2m_profile_set', result: { error_code: 0 } }));
    await act(() => jest.advanceTimersByTimeAsync(15_000));
    expect(last()).toBe(DeviceRebootHandlerState.FAILURE);
  });

  it.each([
    [info({ result: { error_code: 4 } }), 'Dev info command failed'],
    [info({ prov_state: 'unprovisioned' }), 'requires the device to be provisioned'],
    [ReadWriteWrapperActions.writeWrapperError('PEC4'), 'Invalid Data Received'],
  ])('fails and lets the user go after %j', async (outcome, text) => {
    const { send, last } = await open();
    expect(JSON.stringify(await send(outcome))).toContain(text);
    expect(last()).toBe(DeviceRebootHandlerState.FAILURE);
  });
});
