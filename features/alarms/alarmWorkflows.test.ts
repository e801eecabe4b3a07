import { isReload, type StoreAction } from '@/core/reducer';
import { organisationLeft } from '@/core/sagas/resetTypes';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { toastsIn } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { AlarmsCountActions } from './count/counts';
import { AlarmsDetailsActions } from '@/features/diagnosis/public';
import { alarmsExportActions, type AlarmsExportRequest } from './export/exporting';
import { AlarmsListActions } from './list/actions';
import { type AlarmStatusChange, UpdateAlarmsStatusActions } from './status/marking';
import { alarms, watchAlarmsSaga } from './store';
import { sampleAlarm } from './testing/sampleAlarm';

quieten('warn', 'info');

// What is read again never reaches a reducer.
const reducer = (state: ReturnType<typeof alarms> | undefined, event: StoreAction) =>
  state && isReload(event) ? state : alarms(state, event);
const start = () => startWorkflow(watchAlarmsSaga, { reducer });
const types = (actions: StoreAction[]) => actions.map(({ type }) => type.split('/').at(-1));
const texts = (actions: StoreAction[]) => toastsIn(actions).map(({ title, message }) => `${title}: ${message}`);

const request = (slug: string, more: object = {}) =>
  AlarmsListActions.fetchAlarmsList({
    slug,
    alarmType: 'ASSET',
    phase: 'active_alarms',
    alarmStatusTypes: ['NEW', 'ACK'],
    apiAlarmSeverityType: ['ALERT_FATAL'],
    isUserSuperAdmin: false,
    isRefreshFetch: false,
    ...more,
  });
const listPath = (slug: string) =>
  `GET orgs/${slug}/device_alarms?alarm_type=ASSET&no_diagnosis=True&states=NEW,ACK&severity=ALERT_FATAL` as const;

it('never mixes the alarms of two organisations', async () => {
  fakeCloud.answers(listPath('acme'), { results: [sampleAlarm(1)] });
  fakeCloud.answers(listPath('beta'), { results: [sampleAlarm(2)] });
  const flow = start();
  flow.send(request('acme'));
  flow.send(AlarmsListActions.resetFetchAlarmsList());
  flow.send(request('beta'));
  const put = types(await flow.actions());
  expect(put.filter(type => type === 'FETCH_ALARMS_LIST_SUCCESS')).toHaveLength(1);
  expect(flow.state.alarmsList.alarmList.map(({ alarm_id }) => alarm_id)).toEqual([2]);
});

it('a refresh joins a running fetch and raises no spinner; a failure keeps what is there', async () => {
  fakeCloud.answers(listPath('acme'), { results: [sampleAlarm(1)] });
  const flow = start();
  flow.send(request('acme', { isRefreshFetch: true }));
  expect(types(await flow.actions())).toEqual(['FETCH_ALARMS_LIST_SUCCESS']);
  fakeCloud.refuses(listPath('acme'), 500);
  flow.send(request('acme', { isRefreshFetch: true }));
  expect(texts(await flow.actions())).toEqual(['Error: Internal Server Error']);
  expect(flow.state.alarmsList).toMatchObject({ status: 'ERROR', alarmList: [{ alarm_id: 1 }] });
});

it('a refresh removes alarms that the answer lacks, and keeps what messages changed while it ran', async () => {
  const open = (...ids: number[]) => ({ results: ids.map(id => sampleAlarm(id)) });
  const flow = start();
  fakeCloud.answers(listPath('acme'), open(1, 2, 3, 4, 5));
  flow.send(request('acme'));
  await flow.actions();
  flow.send(AlarmsListActions.deleteAlarmFromList([sampleAlarm(5, { status: 'FIXED' })]));

  let answer: (body: object) => void = () => undefined;
  fakeCloud.answers(listPath('acme'), () => new Promise<object>(resolve => (answer = resolve)));
  flow.send(request('acme', { isRefreshFetch: true }));
  await flow.pass();
  flow.send(AlarmsListActions.updateAlarmInList([sampleAlarm(1, { status: 'ACK' })]));
  flow.send(AlarmsListActions.deleteAlarmFromList([sampleAlarm(2)]));
  answer(open(1, 2, 3, 6));
  await flow.actions();
  const held = flow.state.alarmsList.alarmList.map(({ alarm_id, status }) => `${alarm_id} ${status}`);
  expect(new Set(held)).toEqual(new Set(['1 ACK', '3 NEW', '5 FIXED', '6 NEW']));
});

it('alarms that came during a loss of network are listed and counted, though they are first asked for in vain', async () => {
  const countPath = 'GET orgs/acme/device_alarms?severity_count=true&alarm_type=ASSET';
  const flow = start();
  const ask = async () => {
    flow.send(request('acme', { isRefreshFetch: true }));
    flow.send(AlarmsCountActions.fetchAlarmsCount({ slug: 'acme', count: true, alarmType: 'ASSET' }));
    await flow.actions();
  };
  fakeCloud.answers(listPath('acme'), { results: [sampleAlarm(1)] });
  fakeCloud.answers(countPath, [{ ALERT_FATAL: 1 }]);
  await ask();
  for (const path of [listPath('acme'), countPath] as const) fakeCloud.refuses(path, 503);
  await ask();
  fakeCloud.answers(listPath('acme'), { results: [sampleAlarm(1), sampleAlarm(2)] });
  fakeCloud.answers(countPath, [{ ALERT_FATAL: 2 }, { ALERT_ERROR: null }, null]);
  await flow.pass(60_000);
  await flow.actions();
  expect(flow.state.alarmsList.alarmList).toHaveLength(2);
  expect(flow.state.alarmsCount.alarmCounts).toEqual([{ ALERT_FATAL: 2 }, {}]);
});

it.each([
  ['user', { type: 'FEATURES/AUTH/LOGOUT_PROGRESS' }],
  ['organisation', organisationLeft()],
])('counts again after each change of the list, but not for the next %s', async (_, end) => {
  let total = 0;
  fakeCloud.answers('GET orgs/acme/device_alarms?severity_count=true&alarm_type=ASSET', () => [
    { ALERT_FATAL: ++total },
  ]);
  const flow = start();
  flow.send(AlarmsListActions.addAlarmToList([sampleAlarm(1)]));
  expect(await flow.actions()).toEqual([]);
  flow.send(AlarmsCountActions.fetchAlarmsCount({ slug: 'acme', count: true, alarmType: 'ASSET' }));
  await flow.actions();
  for (const id of [2, 3, 4]) flow.send(AlarmsListActions.updateAlarmInList([sampleAlarm(id)]));
  const counted = (await flow.actions()).filter(({ type }) => type === AlarmsCountActions.fetchAlarmsCountSuccess.type);
  expect(counted).toHaveLength(1);
  expect(flow.state.alarmsCount.alarmCounts).toEqual([{ ALERT_FATAL: total }]);
  flow.send(end);
  flow.send(AlarmsListActions.addAlarmToList([sampleAlarm(5)]));
  expect(await flow.actions()).toEqual([]);
});

it('in a storm of alarms the last counts stand, and follow within seconds without a question for each alarm', async () => {
  let total = 0;
  fakeCloud.answers('GET orgs/acme/device_alarms?severity_count=true&alarm_type=ASSET', () => [{ ALERT_FATAL: total }]);
  const flow = start();
  flow.send(AlarmsCountActions.fetchAlarmsCount({ slug: 'acme', count: true, alarmType: 'ASSET' }));
  await flow.actions();
  const behind: number[] = [];
  while (total < 100) {
    total += 1;
    flow.send(AlarmsListActions.addAlarmToList([sampleAlarm(total)]));
    behind.push(total - (flow.state.alarmsCount.alarmCounts?.[0]?.ALERT_FATAL ?? -Infinity));
    await flow.pass(100);
  }
  await flow.actions();
  expect(Math.max(...behind)).toBeLessThan(30);
  expect(fakeCloud.requests().length).toBeLessThan(10);
});

const detailsPath = (id: number) =>
  `GET orgs/acme/device_alarms?alarm_ids=${id}&states=NEW,ACK,IN_PROGRESS,FIXED,FALSE,REVIEW` as const;

it('keeps only the details that were asked for last', async () => {
  const answer = (id: number) => fakeCloud.answers(detailsPath(id), { results: [sampleAlarm(id)] });
  answer(1);
  answer(2);
  fakeCloud.answers(detailsPath(3), { results: [] });
  const flow = start();
  const ask = (alarmId: number) => flow.send(AlarmsDetailsActions.fetchAlarmsDetails({ slug: 'acme', alarmId }));
  ask(1);
  ask(2);
  await flow.actions();
  expect(flow.state.alarmDetails.alarmDetails?.alarm_id).toBe(2);
  ask(1);
  flow.send(AlarmsDetailsActions.resetFetchAlarmsDetails());
  await flow.actions();
  expect(flow.state.alarmDetails).toEqual({ status: 'INIT' });
  ask(3);
  await flow.actions();
  expect(flow.state.alarmDetails).toEqual({ status: 'ERROR' });
});

it.each<[string, Partial<AlarmStatusChange>, object]>([
  ['nothing but the status', { alarmStatus: 'ACK', repairSummary: '' }, { alarm_status: 'ACK' }],
  ['the reason', { alarmStatus: 'FIXED', repairSummary: ' Oil ' }, { alarm_status: 'FIXED', repair_summary: ' Oil ' }],
  [
    'what the analyst wrote',
    { alarmStatus: 'NEW', analystDiagnosis: 'Wear', analystNotes: '' },
    { alarm_status: 'NEW', analyst_diagnosis: 'Wear' },
  ],
])('marking sends %s', async (_, change, body) => {
  fakeCloud.answers('PUT orgs/acme/device_alarms', {});
  const flow = start();
  const payload = {
    slug: 'acme',
    alarmIds: [7],
    toastDisplayableAlarmState: 'Done',
    alarmStatus: 'ACK',
    ...change,
  } as const;
  flow.send(UpdateAlarmsStatusActions.updateAlarmStatus(payload));
  expect(texts(await flow.actions())).toEqual(['Status Updated Successful: Alarm status updated to: Done!']);
  expect(fakeCloud.requests().map(sent => sent.body)).toEqual([{ alarm_ids: [7], ...body }]);
});

it.each<[Partial<AlarmsExportRequest>, string, string]>([
  [{ setting: 'download', alarmIds: [1, 2] }, 'timezone=Europe%2FParis&alarm_ids=1%2C2', 'Downloading'],
  [{ setting: 'download', alarmIds: [] }, 'timezone=Europe%2FParis&alarm_ids=', 'Downloading'],
  [
    { setting: 'download', start: 1, end: 2, emailIds: ['a@b.test'] },
    'start=1&end=2&timezone=Europe%2FParis',
    'Downloading',
  ],
  [
    { setting: 'email', start: 1, end: 2, emailIds: ['a@b.test', 'c@d.test'] },
    'start=1&end=2&timezone=Europe%2FParis&email=a%40b.test%2Cc%40d.test',
    'Success',
  ],
])('an export %j asks for %s', async (payload, query, title) => {
  fakeCloud.answers(`GET orgs/acme/device_alarms/export?${query}`, { message: 'ok' });
  const flow = start();
  const request = { slug: 'acme', alarmType: 'ASSET', timezone: 'Europe/Paris', ...payload } as AlarmsExportRequest;
  flow.send(alarmsExportActions.fetchAlarmsExport(request));
  expect(texts(await flow.actions())).toEqual([expect.stringMatching(title)]);
  expect(flow.state.alarmsExport.status).toBe('SUCCESS');
});

it('two presses make one file', async () => {
  fakeCloud.answers('GET orgs/acme/device_alarms/export?start=1&end=2', {});
  const flow = start();
  const request = { slug: 'acme', alarmType: 'ASSET', setting: 'download', start: 1, end: 2 } as const;
  for (let press = 0; press < 2; press++) flow.send(alarmsExportActions.fetchAlarmsExport({ ...request }));
  await flow.actions();
  expect(fakeCloud.requests()).toHaveLength(1);
});
