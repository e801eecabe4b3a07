import type { DashboardItemRecord } from '../types';
import { elementFor } from './elementFor';
import { orderedWidgets } from './widgetList';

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
  expect(orderedWidgets(items).map(({ config }) => config.title)).toEqual(['a', 'b', 'c', 'd']);
});

const pumps = { chartTitle: 'Pumps', query: { measures: ['n'] }, chartType: 'none', widgetType: 'analytics' };
const failed = (message: string) => ({ isLoading: false, error: new Error(message) });
const retry = () => undefined;
const refused = (response: object) => ({
  isLoading: false,
  error: Object.assign(new Error('Request failed with status code 503'), { response }),
  retry,
});
const unsupported = expect.stringContaining('not yet supported');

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
