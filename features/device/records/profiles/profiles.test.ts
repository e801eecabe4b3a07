import type { DeviceProfileRecord } from '@/core/records/profile';
import { reloading, type StoreAction } from '@/core/reducer';
import type { RootState } from '@/core/store';
import { fakeCloud } from '@/test/fakeCloud';
import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { withOwnSettings } from '../profileUpdate/ownSettings';
import { changeProfile, ProfileUpdateActions, watchUpdateProfileSaga } from '../profileUpdate/profileUpdate';
import { DeviceProfileDownloadActions, GetDeviceProfilesActions } from './profiles';
import { deviceProfileDownloadReducer, getDeviceProfilesReducer } from './profiles';
import { watchDeviceProfileDownloadSaga, watchGetDeviceProfilesSaga } from './profiles';

const { deviceProfileDownloadSuccess, downloadDeviceProfile, resetDeviceProfileDownloadState } =
  DeviceProfileDownloadActions;
const rangesOf = (...ranges: number[]) =>
  sampleProfile({ sensors: ranges.map((acc_g_range, place) => sampleEntry(`P${place}`, { acc_g_range })) });
const profile = (name: string) => ({ ...sampleProfile(), name }) as unknown as DeviceProfileRecord;

describe('the profile on screen', () => {
  const start = () => startWorkflow(watchDeviceProfileDownloadSaga, { reducer: deviceProfileDownloadReducer });

  it('is that of the sensor opened last, with the address it came from', async () => {
    fakeCloud.answers('GET orgs/acme/device_profiles/a', profile('a'));
    fakeCloud.answers('GET orgs/acme/device_profiles/b/edit', profile('b'));
    const flow = start();
    flow.send(downloadDeviceProfile({ slug: 'acme', profile_uuid: 'a' }));
    flow.send(resetDeviceProfileDownloadState());
    await flow.actions();
    expect(flow.state).toEqual({ status: 'INIT' });
    flow.send(downloadDeviceProfile({ slug: 'acme', profile_uuid: 'a' }));
    flow.send(downloadDeviceProfile({ slug: 'acme', profile_uuid: 'b', isEdit: true }));
    expect(await flow.actions()).toEqual([deviceProfileDownloadSuccess(profile('b'))]);
    expect(flow.state).toEqual({ status: 'SUCCESS', profileUuid: 'b', profileDownload: profile('b') });
  });

  it('is missing without a word when it can not be read', async () => {
    const flow = start();
    flow.send(downloadDeviceProfile({ slug: 'acme', profile_uuid: 'a' }));
    const text = 'Error while downloading the device profile: No such path. Please try again.';
    expect(await flow.actions()).toContainEqual(DeviceProfileDownloadActions.deviceProfileDownloadFailure(text));
    expect(flow.state.status).toBe('ERROR');
  });

  it('is missing, rather than empty, when the answer holds no settings', async () => {
    fakeCloud.answers('GET orgs/acme/device_profiles/a', { name: 'a' });
    const flow = start();
    flow.send(downloadDeviceProfile({ slug: 'acme', profile_uuid: 'a' }));
    await flow.actions();
    expect(flow.state).toEqual({ status: 'ERROR', profileUuid: 'a' });
  });
});

it('asks for the profiles of exactly the type that was named', async () => {
  fakeCloud.answers('GET orgs/acme/device_profiles?compatible_device_type=Korvi%201%26C', { results: [profile('a')] });
  const flow = startWorkflow(watchGetDeviceProfilesSaga, { reducer: getDeviceProfilesReducer });
  flow.send(GetDeviceProfilesActions.getDeviceProfiles({ slug: 'acme', device_type: 'Korvi 1&C' }));
  await flow.actions();
  expect(flow.state).toEqual({ status: 'SUCCESS', deviceProfileList: [profile('a')] });
});

describe('a save', () => {
  const saved = profile('saved');
  const shown = { slug: 'acme', profile_uuid: 'a' };
  const save = (isSensorSetting = true) =>
    ProfileUpdateActions.updateProfile('acme', profile('sent'), 'a', isSensorSetting, profile('before'));
  beforeEach(() => fakeCloud.answers('GET orgs/acme/device_profiles/a', profile('before')));
  const start = (profileUuid?: string) => {
    const deviceProfileDownload = { status: 'SUCCESS', profileUuid };
    const state = { features: { devices: { deviceProfileDownload } } } as RootState;
    return startWorkflow(watchUpdateProfileSaga, { state });
  };
  /** Without spinners and toasts. */
  const answersIn = (actions: readonly StoreAction[]) => actions.filter(({ type }) => type.startsWith('FEATURES'));
  const { copyEditedProfileType, updateProfileFailure, updateProfileSuccess } = ProfileUpdateActions;

  it.each<[string, string | undefined, StoreAction[]]>([
    [
      'shows what the cloud answered, and nothing older that comes late',
      'a',
      [
        copyEditedProfileType(saved),
        deviceProfileDownloadSuccess(saved),
        reloading(DeviceProfileDownloadActions.downloadDeviceProfile(shown)),
      ],
    ],
    ['leaves the profile of a sensor alone that was opened since', 'b', []],
    ['leaves a closed screen alone', undefined, []],
  ])('%s', async (_, profileUuid, copies) => {
    fakeCloud.answers('PUT orgs/acme/device_profiles/a', saved);
    const flow = start(profileUuid);
    flow.send(save());
    const actions = await flow.actions();
    expect(answersIn(actions)).toEqual([updateProfileSuccess(saved, shown), ...copies]);
    expect(toastTexts(actions)).toEqual(['Device Settings updated successfully']);
    expect(fakeCloud.requests()).toMatchObject([{ method: 'GET' }, { body: { name: 'sent' } }]);
  });

  it.each([
    ['takes back nothing that a colleague changed meanwhile', [16, 8], [4, 8], 'Device Settings updated successfully'],
    [
      'tells of a colleague who changed the same',
      [8, 16],
      [4, 16],
      'Device Settings updated successfully. It replaced what somebody else had changed meanwhile.',
    ],
  ])('%s', async (_, theirs, sent, text) => {
    fakeCloud.answers('GET orgs/acme/device_profiles/a', rangesOf(...theirs));
    fakeCloud.answers('PUT orgs/acme/device_profiles/a', saved);
    const flow = start('a');
    flow.send(ProfileUpdateActions.updateProfile('acme', rangesOf(4, 16), 'a', true, rangesOf(16, 16)));
    expect(toastTexts(await flow.actions())).toEqual([text]);
    expect(fakeCloud.requests().at(-1)).toMatchObject({ method: 'PUT', body: rangesOf(...sent) });
  });

  it.each(['the settings', 'a workflow'])('by %s undoes nothing that was saved between two tries', async sender => {
    let [stored, tries] = [rangesOf(16, 16), 0];
    const [before, edited] = [stored, rangesOf(4, 16)];
    fakeCloud.answers('GET orgs/acme/device_profiles/a', () => stored);
    fakeCloud.answers('PUT orgs/acme/device_profiles/a', () => {
      if ((tries += 1) > 1) return {};
      stored = rangesOf(16, 8);
      throw new TypeError('The connection was lost');
    });
    const flow = start('a');
    if (sender === 'a workflow') await changeProfile(shown, async fresh => withOwnSettings(before, edited, fresh));
    else flow.send(ProfileUpdateActions.updateProfile('acme', edited, 'a', true, before));
    await flow.actions();
    expect(fakeCloud.requests().at(-1)).toMatchObject({ method: 'PUT', body: rangesOf(4, 8) });
  });

  it('that is only confirmed shows what was sent', async () => {
    fakeCloud.answers('PUT orgs/acme/device_profiles/a', { message: 'Saved' });
    const flow = start('a');
    flow.send(save());
    expect(answersIn(await flow.actions())).toContainEqual(deviceProfileDownloadSuccess(profile('sent')));
  });

  it.each([
    [true, ['Too many readings']],
    [false, []],
  ])('that is refused changes nothing; the user waits for it: %s', async (isSensorSetting, texts) => {
    fakeCloud.refuses('PUT orgs/acme/device_profiles/a', 400, 'Too many readings');
    const flow = start('a');
    flow.send(save(isSensorSetting));
    const actions = await flow.actions();
    expect(toastTexts(actions)).toEqual(texts);
    expect(answersIn(actions).map(({ type }) => type)).toEqual([updateProfileFailure.type]);
  });
});
