import { getAlarmCountMap } from './countMap';

it.each([
  [[{ ALERT_FATAL: 3 }, { ALERT_ERROR: 0 }], { ALERT_ALL: 3, ALERT_FATAL: 3, ALERT_ERROR: 0, ALERT_WARNING: '--' }],
  [[{ ALERT_LOW: 5 }], { ALERT_ALL: 0, ALERT_FATAL: '--', ALERT_ERROR: '--', ALERT_WARNING: '--' }],
  [[], { ALERT_ALL: 0, ALERT_FATAL: '--', ALERT_ERROR: '--', ALERT_WARNING: '--' }],
])('counts %j', (counts, expected) => expect(getAlarmCountMap(counts as never)).toEqual(expected));
