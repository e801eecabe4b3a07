import { sampleAlarm } from '../testing/sampleAlarm';
import { summariseSelection } from './selection';

const listed = [sampleAlarm(1), sampleAlarm(2, { status: 'ACK' }), sampleAlarm(3, { status: 'ACK' })];

it.each([
  ['nothing', [], [], false, undefined],
  ['an alarm that has gone from the list', [9], [], false, undefined],
  ['some of one status', [3, 2, 9], [2, 3], 'indeterminate', 'ACK'],
  ['all of several', [1, 2, 3], [1, 2, 3], true, undefined],
])('sums up %s', (_, selected, ids, selectAll, commonStatus) => {
  const { alarms, ...rest } = summariseSelection(listed, new Set(selected));
  expect(alarms.map(({ alarm_id }) => alarm_id)).toEqual(ids);
  expect({ selectAll: rest.selectAll, commonStatus: rest.commonStatus }).toEqual({ selectAll, commonStatus });
});
