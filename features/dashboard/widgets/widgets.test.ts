/*
 * Pins down three steps between stored dashboard items and what is drawn: the order of the
 * widgets, what `elementFor` puts in a widget's place, and the naming of sites in a finished
 * chart. The fixtures are plain records shaped like the app's own, so nothing is rendered and no
 * network is asked. Each test stands alone and may run in any order.
 */
import type { DashboardItemRecord } from '../types';
import { elementFor } from './elementFor';
import { siteNameOf, withSitesNamed } from './siteNames';
import { orderedWidgets } from './widgetList';

/**
 * `positionMeta` is read by `layoutOf` as x, y and width. The `type` here belongs to `viewConfig`,
 * where 'separator' is filtered out; it is not the `config.type` that tells the kind of widget.
 */
const item = (title: string, positionMeta: number[], type = 'chart'): DashboardItemRecord => ({
  config: { title, viewConfig: { type, positionMeta } },
});

it('reads widgets from left to right and from above, without the lines between them', () => {
  const items = [
    item('d', [0, 6, 12]),
    item('c', [6, 0, 6]),
    item('-', [1, 0, 6], 'separator'),
    item('a', [0, 0, 6]),
    item('b', [0, 1, 2]),
  ];
  // A left column is read to its end first: b at x 0, y 1 comes before c at x 6, y 0, and d, 12
  // wide at y 6, closes the list.
  expect(orderedWidgets(items).map(({ config }) => config.title)).toEqual(['a', 'b', 'c', 'd']);
});

const pumps = { chartTitle: 'Pumps', query: { measures: ['n'] }, chartType: 'none', widgetType: 'analytics' };
/**
 * Without a `response` the error's own message is what the user is expected to read.
 */
const failed = (message: string) => ({ isLoading: false, error: new Error(message) });
const retry = () => undefined;
/**
 * Shaped like an HTTP client's error. Its general message must not reach the user: the rows below
 * expect either the service's own words or a fixed sentence.
 */
const refused = (response: object) => ({
  isLoading: false,
  error: Object.assign(new Error('Request failed with status code 503'), { response }),
  retry,
});
const unsupported = expect.stringContaining('not yet supported');

// A row holds its name, the widget, the state of its query and the expected element. `toEqual`
// passes over undefined fields, so a row without `canRetry` also accepts one that is undefined.
it.each([
  ['loading', pumps, { isLoading: true }, {}],
  ['a failure', pumps, failed('No way'), { error: 'No way', chartTitle: 'Pumps' }],
  [
    'a service that says why',
    pumps,
    refused({ status: 503, data: { message: 'Back at noon' } }),
    { error: 'Back at noon', chartTitle: 'Pumps', canRetry: true },
  ],
  [
    'a service that only fails',
    pumps,
    refused({ status: 503, data: {} }),
    { error: 'This could not be loaded.', chartTitle: 'Pumps', canRetry: true },
  ],
  [
    'a proxy in place of the analytics service',
    pumps,
    refused({ error: '<html>Bad gateway</html>' }),
    { error: 'This could not be loaded.', chartTitle: 'Pumps', canRetry: true },
  ],
  [
    'an unknown measure',
    pumps,
    { ...failed("'n' not found for path 'n'"), retry },
    { error: 'Invalid selection of Measures / Dimensions / Segments', chartTitle: 'Pumps' },
  ],
  [
    'no query',
    { ...pumps, query: {} },
    { isLoading: true },
    { error: 'No Results for selected Criteria', chartTitle: 'Pumps' },
  ],
  ['batteries without a query', { ...pumps, query: undefined, widgetType: 'battery_status' }, { isLoading: true }, {}],
  [
    'an unknown kind',
    { ...pumps, widgetType: 'weather' },
    { isLoading: true },
    { error: unsupported, chartTitle: 'Pumps' },
  ],
  [
    'a failure of an unknown kind',
    { ...pumps, widgetType: 'weather' },
    { ...failed('x'), retry },
    { error: unsupported, chartTitle: 'Pumps' },
  ],
  ['a result of nothing', pumps, { isLoading: false, resultSet: [] }, { error: 'No data found', chartTitle: 'Pumps' }],
])('in the place of a widget stands for %s what belongs there', (_, queryMap, output, element) =>
  expect(elementFor(queryMap, output, true)).toEqual(element),
);

it('names sites in charts by more than their ids', () => {
  const [north, whole] = ['1b4e28ba-2fa1-11d2-883f-0016d3cca427', '6ba7b810-9dad-11d1-80b4-00c04fd430c8'];
  const sites = [
    { uuid: north, name: 'North' },
    { uuid: whole, name: '_phantom' },
  ];
  // The ids stand alone as well as inside longer text, and the 7 among the categories must come
  // through as a number.
  const chart = {
    chart: { type: 'pie' },
    xAxis: { categories: [`${north},ALERT_ERROR`, 7] },
    series: [{ name: `${whole}, Alarms`, data: [{ name: north, y: 1 }] }],
  };
  expect(
    withSitesNamed(
      { ...chart, stack_line_settings_array: [{ title: { text: north } }] },
      siteNameOf(sites, () => 'Acme'),
    ),
  ).toEqual({
    chart: { type: 'pie' },
    xAxis: { categories: ['North,ALERT_ERROR', 7] },
    series: [{ name: 'Acme, Alarms', data: [{ name: 'North', y: 1 }] }],
    stack_line_settings_array: [{ title: { text: 'North' } }],
  });
});
