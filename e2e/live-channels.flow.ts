import { localSettings } from '@/core/config/localSettings';
import { CreateGroupTestIDs } from '@/features/device/groups/testIds';
import { control, eventually, expectNoText, expectText, flow, phoneRecords, shown, type World } from './harness';
import { assetCard, Ids } from './harness/assets';

type Cloud = World['cloud'];
interface Reached {
  sockets: number;
}

const cloudPort = ({ url }: Cloud) => Number(new URL(url).port);

const job = (message: string) => ({ module: 'powertrain', payload: { success: true, message } });

/** A message counts only when a websocket took it. */
const send = (cloud: Cloud, kind: 'device' | 'organisation', message: string) =>
  eventually(
    `the ${kind} websocket to be open`,
    async () =>
      ((await cloud.post('websockets', { kind, action: 'send', frame: job(message) })) as Reached).sockets > 0,
  );

flow('a websocket that closes, breaks or is refused comes back', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test');
  await send(cloud, 'device', 'First drive is ready');
  await expectText(page, 'Success: Powertrain');
  await expectText(page, 'First drive is ready');

  await cloud.post('websockets', { kind: 'device', action: 'close' });
  await send(cloud, 'device', 'Second drive is ready');
  await expectText(page, 'Second drive is ready');
  await expectText(page, 'Rolling Mill');
  const renamed = { id: 1, fq_dg_path: '1', name: 'Rolling Mill North', device_ids: [], alert_level: 'ALERT_NONE' };
  await cloud.post('websockets', {
    kind: 'device',
    action: 'send',
    frame: { module: 'device-group-list', action: 'update', payload: { device_groups: [renamed] } },
  });
  await expectText(page, 'Rolling Mill North');

  await cloud.post('websockets', { kind: 'device', action: 'fail' });
  // The other one goes on hearing meanwhile.
  if ((await cloud.openWebsockets('organisation')) !== 1) throw new Error('A failed websocket took the other along');
  await send(cloud, 'device', 'Third drive is ready');
  await expectText(page, 'Third drive is ready');

  await cloud.post('websockets', { kind: 'organisation', action: 'refuse' });
  await send(cloud, 'organisation', 'Fourth drive is ready');
  await expectText(page, 'Fourth drive is ready');
});

flow(
  'a group made right after sign-in shows to everybody, though no websocket is open yet',
  async ({ openSignedIn }) => {
    const page = await openSignedIn('admin@acme.test');
    await assetCard(page, 'Rolling Mill').waitFor();
    await control(page, Ids.DEVICE_LIST_FAB).click();
    await control(page, `${Ids.DEVICE_LIST_FAB}/GROUP`).click();
    await control(page, CreateGroupTestIDs.INPUT_CREATE_GROUP).fill('Early Bird');
    await shown(page, 'Save').click();
    await assetCard(page, 'Early Bird').waitFor();

    await control(page, Ids.DEVICE_LIST_FAB).click();
    await control(page, `${Ids.DEVICE_LIST_FAB}/GROUP`).click();
    await control(page, CreateGroupTestIDs.INPUT_CREATE_GROUP).fill('Second Breakfast');
    const other = await openSignedIn('user@acme.test');
    await assetCard(other, 'Early Bird').waitFor();
    await shown(page, 'Save').click();
    await assetCard(other, 'Second Breakfast').waitFor();
  },
);

flow('a push becomes a toast, a notification or the link that it carries', async ({ openSignedIn, cloud, picture }) => {
  const page = await openSignedIn('admin@acme.test');
  await eventually('the phone to be registered', async () => (await cloud.requests('POST', 'notif_token')).length > 0);

  const push = (mode: string, feature: string, data: object) =>
    cloud.post('push', {
      slug: 'acme',
      mode,
      notification: { title: `${feature} news`, body: 'Pump 3' },
      data: { feature, ...data },
    });
  await push('foreground', 'Device', { details: 'PROV-FAILED', resource_id: 3 });
  await expectText(page, 'Device news');

  const shown = async () => (await phoneRecords(page, 'notifications')).filter(({ call }) => call === 'show');
  const url = `${localSettings(cloudPort(cloud)).BASE_PATH}acme/app/alarms?alarm_type=ASSET`;
  await push('foreground', 'Alarm', { url });
  await eventually('the alarm to be shown under its summary', async () => (await shown()).length === 2);
  await expectNoText(page, 'Alarm news');
  const group = page.getByText('Test Bench', { exact: true });
  await group.waitFor();
  await push('tap', 'Alarm', { url });
  // The tap opens the alarms that the link names, so the asset list disappears.
  await group.waitFor({ state: 'hidden' });
  await picture(page, 'live-push-tapped');
});

flow('ten thousand frames in ten seconds leave the app usable', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await send(cloud, 'device', 'The stream begins');
  await expectText(page, 'The stream begins');
  await page.evaluate(() => {
    const gaps: number[] = [];
    let last = performance.now();
    setInterval(() => {
      gaps.push(performance.now() - last);
      last = performance.now();
    }, 10);
    Object.assign(window, { gaps });
  });

  const anyFrame = (index: number): unknown => {
    const action = ['add', 'update', 'delete'][index % 3];
    const id = 1 + (index % 60);
    switch (index % 7) {
      case 0:
        return { module: 'device-list', action: 'update', payload: { devices: [{ id, name: `Sensor ${index}` }] } };
      case 1:
        return {
          module: 'device-list',
          action,
          payload: { devices: [{ id: 1000 + id, name: `New ${index}`, fq_dg_path: '' }] },
        };
      case 2:
        return {
          module: 'device-group-list',
          action,
          payload: {
            device_groups: [{ id: 1000 + id, fq_dg_path: String(1000 + id), name: `Group ${index}`, device_ids: [] }],
          },
        };
      case 3:
        return { module: 'users-list', action, payload: { users: [{ id: `user-${id}`, name: `User ${index}` }] } };
      case 4:
        return { module: 'alarms-list', action, payload: { alarms: [{ alarm_id: id, name: 'A', status: 'NEW' }] } };
      case 5:
        return '{"module":"device-list","action"';
      default:
        return { module: 'weather', payload: null };
    }
  };
  const startedAt = Date.now();
  for (let batch = 0; batch < 100; batch++) {
    const frames = Array.from({ length: 100 }, (_, index) => anyFrame(batch * 100 + index));
    await cloud.post('websockets', { kind: 'device', action: 'send', frames });
    await page.waitForTimeout(Math.max(0, startedAt + (batch + 1) * 100 - Date.now()));
  }
  await send(cloud, 'device', 'The stream ends');
  await expectText(page, 'The stream ends');
  const gaps = await page.evaluate(() => (window as unknown as { gaps: number[] }).gaps.sort((a, b) => a - b));
  const at = (share: number) => Math.round(gaps[Math.floor(gaps.length * share)] ?? 0);
  console.log(
    `Waits of the page: median ${at(0.5)} ms, 95 of 100 under ${at(0.95)} ms, longest ${Math.round(gaps.at(-1) ?? 0)} ms`,
  );
  // Under 100 ms on a quiet machine; a busy one takes longer, and only a page that hangs is a fault.
  if (at(0.95) > 1000) throw new Error('A press would wait too long');
});
