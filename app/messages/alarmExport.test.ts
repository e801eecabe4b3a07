/*
 * Sends actions to the watcher of alarm exports and checks which files get saved and which toasts
 * appear. Downloads are answered from a map of links, files are kept in memory, and saved tables
 * are noted as "name: text". Each flow first names the current organisation, then sends requests
 * and the news of finished exports, and lets time pass for the downloads. The tests share these
 * collections, so they take saved rows out as they check them.
 */
import { WebSocketActions } from '@/core/channels/websocket/actions';
import { alarmsExportActions } from '@/features/alarms/public';
import { startWorkflow } from '@/test/workflow';
import { quieten } from '@/test/quietConsole';
import { requestAlarmDownload, watchAlarmDownloads } from './alarmDownloads';
import { exportFileName } from './alarmExport';

const served = new Map<string, { status: number; text: string }>();
const saved: string[] = [];
const stored = new Map<string, string>();

jest.mock('@/core/phone/files', () => ({
  files: {
    folders: { documents: 'docs/' },
    async download(url: string, path: string) {
      // The wait gives downloads time to overlap. Run side by side, they could overwrite the
      // shared temp.csv before the first of them was read.
      await new Promise(resolve => setTimeout(resolve, 50));
      const { status, text } = served.get(url)!;
      stored.set(path, text);
      return { status };
    },
    readText: async (path: string) => stored.get(path),
  },
}));
jest.mock('@/core/documents/csvFiles', () => ({
  // push returns the new length, which is at least 1. saveExport takes that for the place of the
  // file; a falsy answer would make it throw.
  saveDataInCSVFile: async (text: string, name: string) => saved.push(`${name}: ${text}`),
}));

quieten('warn', 'error');

const toasts = (actions: object[]) =>
  actions.map(action => (action as { notification: { title: string } }).notification.title);

const ask = (setting: 'download' | 'email') =>
  alarmsExportActions.fetchAlarmsExport({ slug: 'acme', alarmType: 'ASSET', setting });

/**
 * The watcher learns its slug only from openAllWebSocket. Without this step no request for "acme"
 * would match.
 */
const start = () => {
  const flow = startWorkflow(watchAlarmDownloads);
  flow.send(WebSocketActions.openAllWebSocket('acme'));
  return flow;
};

// In the first link "%3A" becomes ":" and then "_", and the "/" in the query must not count as
// part of the path. In the second the slashes appear only after decoding, so the folders have to
// be taken off after that.
it.each([
  ['https://files.test/x/Alarms%2012%3A30.csv?sig=a/b', 'Alarms 12_30.csv'],
  ['https://files.test/x/..%2F..%2Fsecret.csv?sig=1', 'secret.csv'],
])('names the file of %s', (link, name) => {
  expect(exportFileName(link)).toBe(name);
});

it('keeps two exports apart and does not take an error page for one', async () => {
  served.set('https://f.test/one.csv?s', { status: 200, text: '1' });
  served.set('https://f.test/two.csv?s', { status: 200, text: '2' });
  served.set('https://f.test/old.csv?s', { status: 403, text: 'expired' });
  const flow = start();
  // One request for each link, since each piece of news uses one up. With only two, the third link
  // would be ignored instead of giving an error toast.
  for (const _link of served.keys()) flow.send(ask('download'));
  for (const link of served.keys()) flow.send(requestAlarmDownload(link));
  // Three downloads of 50 ms in a row take about 150 ms, well within this time.
  await flow.pass(500);
  // The ending is added where the file is written.
  expect(saved.splice(0)).toEqual(['one: 1', 'two: 2']);
  expect(toasts(await flow.actions())).toEqual(['Success', 'Success', 'Error']);
});

type Flow = ReturnType<typeof start>;

it.each<[string, isSaved: boolean, (flow: Flow) => unknown]>([
  ['that was only to be mailed', false, flow => flow.send(ask('email'))],
  [
    'whose request failed, though another one was sent since',
    false,
    flow => {
      // The same payload object has to come back with the failure, because the watcher finds a
      // request by identity and not by its content.
      const refused = ask('download');
      flow.send(refused);
      flow.send(ask('email'));
      flow.send(alarmsExportActions.fetchAlarmsExportFailure(refused.payload));
    },
  ],
  [
    'that never came',
    false,
    flow => {
      flow.send(ask('download'));
      // One hour, twice the 30 minutes for which the watcher keeps a request.
      return flow.pass(3_600_000);
    },
  ],
  [
    'of a user who has logged out',
    false,
    flow => {
      flow.send(ask('download'));
      flow.send({ type: 'FEATURES/AUTH/LOGOUT_PROGRESS' });
    },
  ],
  [
    'of another organisation',
    false,
    flow => {
      flow.send(ask('download'));
      flow.send(WebSocketActions.openAllWebSocket('beta'));
    },
  ],
  [
    'of an organisation that was left for a moment',
    true,
    flow => {
      flow.send(ask('download'));
      // The request stays listed while "beta" is open and matches again when "acme" returns.
      for (const slug of ['beta', 'acme']) flow.send(WebSocketActions.openAllWebSocket(slug));
    },
  ],
])('all apps of a user hear of each export: after one %s, this one is saved: %s', async (_, isSaved, before) => {
  served.set('https://f.test/next.csv', { status: 200, text: '3' });
  const flow = start();
  await before(flow);
  flow.send(requestAlarmDownload('https://f.test/next.csv'));
  await flow.pass(500);
  expect(saved.splice(0)).toEqual(isSaved ? ['next: 3'] : []);
  await flow.actions();
});

it('shows an error toast for an invalid link', async () => {
  const flow = start();
  flow.send(ask('download'));
  // The escape at the end is cut short, so decodeURIComponent throws before anything is
  // downloaded.
  flow.send(requestAlarmDownload('https://f.test/%E0%A4%A?s'));
  expect(toasts(await flow.actions())).toEqual(['Error']);
});
