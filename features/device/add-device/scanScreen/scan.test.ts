import { keyIsLocationDisclosureAgreed } from '@/core/config/storageKeys';
import { defaultDeviceLocationOnLocationTimeout } from '@/core/config/constants';
import { keyValue } from '@/core/phone/keyValue';
import { readPosition } from '@/core/phone/position';
import { simulatedPhone } from '@/core/phone/simulatedPhone';
import type { StoreAction } from '@/core/reducer';
import { BleMasterControllerWrapperActions } from '@/framework/ble/public';
import { ProvisionLinkType } from '@/core/records/provisionLink';
import { getAdaptiveLocation } from './adaptiveLocation';
import { getTitle } from './modes';
import { startFrameworkWithDisclosure } from './startFramework';

jest.mock('@/core/phone/position');
jest.mock('@/core/phone/keyValue', () => {
  const values = new Map<string, string>();
  return {
    keyValue: {
      getItem: async (key: string) => values.get(key) ?? null,
      setItem: async (key: string, value: string) => void values.set(key, value),
      removeItem: async (key: string) => void values.delete(key),
    },
  };
});

const permissions = (globalThis as unknown as { phonePermissions: { location?: string } }).phonePermissions;

it.each([
  [{ provisionLinkType: ProvisionLinkType.ATTACH_DEVICE }, 'Attach Device'],
  [{ provisionLinkType: ProvisionLinkType.REPLACE_DEVICE, isOfflinePhotoSync: true }, 'Replace Unit'],
  [{ isOfflinePhotoSync: true }, 'Add / Replace Photos'],
  [{}, 'New Device'],
])('is titled for %j: %s', (params, title) => expect(getTitle(params)).toBe(title));

describe('the position of an installer', () => {
  const ask = jest.mocked(readPosition);
  beforeEach(() => jest.useFakeTimers({ now: 1000 }));
  afterEach(() => {
    jest.useRealTimers();
    ask.mockReset();
  });

  const after = (ms: number, outcome: 'found' | 'refused') => () =>
    new Promise<never>((resolve, reject) =>
      setTimeout(() => (outcome === 'found' ? resolve({ outcome } as never) : reject(new Error('refused'))), ms),
    );
  const fallback = {
    coords: {
      ...defaultDeviceLocationOnLocationTimeout,
      altitude: null,
      accuracy: null,
      altitudeAccuracy: null,
      heading: null,
      speed: null,
    },
    timestamp: 1000,
  };

  it.each([
    ['the best one when it comes soon', [after(4000, 'found')], 4000, ['Highest'], { outcome: 'found' }],
    [
      'a coarser one when the best takes too long',
      [after(99_000, 'found'), after(3000, 'found')],
      13_000,
      ['Highest', 'High'],
      { outcome: 'found' },
    ],
    ['the usual one when the phone refuses', [after(1, 'refused')], 1, ['Highest'], fallback],
    [
      'the usual one after half a minute',
      Array.from({ length: 5 }, () => after(99_000, 'found')),
      30_000,
      ['Highest', 'High', 'Balanced', 'Low', 'Lowest'],
      fallback,
    ],
  ] as const)('is %s', async (_, answers, ms, asked, expected) => {
    answers.forEach(answer => ask.mockImplementationOnce(answer));
    const found = jest.fn();
    void getAdaptiveLocation().then(found);
    await jest.advanceTimersByTimeAsync(ms - 1);
    expect(found).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(found).toHaveBeenCalledWith(expected);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(ask.mock.calls.flat()).toEqual(asked);
  });
});

describe('why the app wants the position', () => {
  const start = async () => {
    const dispatched: StoreAction[] = [];
    await startFrameworkWithDisclosure(action => {
      dispatched.push(action);
      return action;
    });
    return dispatched as unknown as { type: string; payload: { buttons: { onPress: () => void }[] } }[];
  };
  const started = BleMasterControllerWrapperActions.startBLEFramework(true);

  afterEach(async () => {
    delete permissions.location;
    simulatedPhone.system = 'android';
    await keyValue.removeItem(keyIsLocationDisclosureAgreed);
  });

  it('is told once on Android, before anything is looked for', async () => {
    permissions.location = 'undetermined';
    const [dialog, ...more] = await start();
    expect([dialog?.type, more]).toEqual(['FRAMEWORK/DIALOG/SHOW', []]);
    dialog?.payload.buttons[0]?.onPress();
    expect(await start()).toEqual([started]);
  });

  it('holds nobody up on a phone that is too full to note it', async () => {
    const write = jest.spyOn(keyValue, 'setItem').mockRejectedValue(new Error('database or disk is full'));
    expect(await start()).toEqual([started]);
    permissions.location = 'undetermined';
    const [dialog] = await start();
    expect(dialog?.type).toBe('FRAMEWORK/DIALOG/SHOW');
    dialog?.payload.buttons[0]?.onPress();
    write.mockRestore();
  });

  it('needs no telling where the permission was given, or on iOS', async () => {
    expect(await start()).toEqual([started]);
    expect(await keyValue.getItem(keyIsLocationDisclosureAgreed)).toBe('true');
    await keyValue.removeItem(keyIsLocationDisclosureAgreed);
    permissions.location = 'undetermined';
    simulatedPhone.system = 'ios';
    expect(await start()).toEqual([started]);
  });
});
