/*
 * Runs the activity-log watcher against answers registered beforehand for exact paths, so a
 * wrongly built path finds no matching answer. The first and last tests attach the reducer and
 * read the state it ends in; the middle one has no reducer and looks at the sent actions instead.
 * Every request is followed by a wait for the flow's actions before anything is expected of it.
 */
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { activityLogsReducer, ActivityLogsActions as Actions, watchActivityLogsSagas } from './logs';
import type { ActivityLogPage, ActivityLogQuery } from './types';

const query: ActivityLogQuery = {
  slug: 'acme',
  page: 1,
  pageSize: 100,
  sortDescendingValue: 'timestamp',
  sortAscendingValue: '',
  fromEpoch: 1000,
  toEpoch: 2000,
  isNoModalProgressLoader: true,
};

const pageOf = (page: number, ...messages: string[]): ActivityLogPage => ({
  page,
  page_size: 100,
  total: 3,
  results: messages.map(message => ({
    message,
    resource_name: '',
    app_feature: '',
    username: '',
    timestamp: Date.UTC(2026, 2, 7),
  })),
});

/**
 * Both sort parameters are in the path even though one is empty. Further pages are made from it by
 * replacing "page=1", which occurs once, since "page_size=100" does not contain it.
 */
const path =
  'orgs/acme/activity_logs?page=1&page_size=100&sort_descending=timestamp&sort_ascending=&start=1000&end=2000';

test('pages gather until the first one comes again; a failure keeps them', async () => {
  const flow = startWorkflow(watchActivityLogsSagas, { reducer: activityLogsReducer });
  const shown = () => flow.state.activityLogsData.results.map(({ message }) => message);
  // Waits for the request to finish, so that the next one starts from settled state.
  const ask = async (request: ActivityLogQuery) => {
    flow.send(Actions.fetchActivityLogs(request));
    await flow.actions();
  };
  fakeCloud.answers(`GET ${path}`, pageOf(1, 'a', 'b'));
  fakeCloud.answers(`GET ${path.replace('page=1', 'page=2')}`, pageOf(2, 'c'));
  await ask(query);
  await ask({ ...query, page: 2 });
  expect(shown()).toEqual(['a', 'b', 'c']);
  // The timestamp is midnight UTC on 7 March (month 2 counts from zero), so a machine in a zone
  // west of UTC shows the 6th. The pattern accepts both days and leaves the hour open.
  expect(flow.state.activityLogsData.results[0]?.formattedDateTime).toMatch(/^[67] Mar 26 \d\d:\d\d$/);

  fakeCloud.refuses(`GET ${path.replace('page=1', 'page=3')}`, 500, 'down');
  await ask({ ...query, page: 3 });
  expect([flow.state.status, shown()]).toEqual(['ERROR', ['a', 'b', 'c']]);
  // Asking for page 1 after three requests starts the list over: 'c' from page 2 is gone.
  await ask(query);
  expect(shown()).toEqual(['a', 'b']);
});

test("one device's logs name the device", async () => {
  const flow = startWorkflow(watchActivityLogsSagas);
  fakeCloud.answers(`GET ${path}&resource_type=Device&resource_id=7`, pageOf(1));
  flow.send(Actions.fetchActivityLogs({ ...query, resourceType: 'Device', resourceId: 7 }));
  expect(await flow.actions()).toContainEqual(Actions.fetchAllActivitiesSuccess(pageOf(1)));
});

test('an entry without a time shows none; a page without a number is the one that was asked for', async () => {
  const flow = startWorkflow(watchActivityLogsSagas, { reducer: activityLogsReducer });
  const [entry] = pageOf(1, 'a').results;
  fakeCloud.answers(`GET ${path.replace('page=1', 'page=2')}`, {
    total: 300,
    results: [{ ...entry, timestamp: null }],
  });
  // The answer has no page number, so the 2 expected below can only come from this query.
  flow.send(Actions.fetchActivityLogs({ ...query, page: 2 }));
  await flow.actions();
  expect(flow.state.activityLogsData.page).toBe(2);
  expect(flow.state.activityLogsData.results[0]?.formattedDateTime).toBeUndefined();
});
