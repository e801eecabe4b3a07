import { lastChangeText, pathText, siteText } from './texts';

const now = Date.now();
const anHourAgo = Math.floor(now / 1000) - 3600;

it.each([
  ['ACK', 'Ada', anHourAgo, 'Acknowledged by Ada 1 hour ago'],
  ['FIXED', 'System', anHourAgo, 'Marked as fixed by System 1 hour ago'],
  ['REVIEW', 'Ada', anHourAgo, 'To be reviewed 1 hour ago'],
  // Without a time of change there is no age: "0" would read as more than fifty years.
  ['NEW', 'System', null, 'Created'],
  ['NEW', 'System', 0, 'Created'],
] as const)('an alarm in %s, changed by %s at %p, reads "%s %s"', (status, user, seconds, text) =>
  expect(lastChangeText(status, user, seconds)).toBe(text),
);

const nodes = [{ name: 'Hall', group_id: '1' }, { name: 'Pump', group_id: '2' }, { name: 'Sensor' }];
const devices = [
  { id: 5, name: 'Inlet', fq_dg_path: '1.2' },
  { id: 6, name: 'Spare', fq_dg_path: '' },
];

it.each([
  [[6, 5], 'Assets > Hall > Pump > Inlet, Assets > Spare'],
  [[9], ''],
  [[null, 5], '--'],
])('sensors %j sit at "%s"', (ids, text) => expect(pathText(ids, devices, nodes)).toBe(text));

const sites = [
  { uuid: 'm', name: '_phantom', slug: '_phantom' },
  { uuid: 'p', name: 'Plant 1', slug: 'plant_1' },
];

it.each([
  ['p', 'Plant 1'],
  ['m', 'Acme'],
  ['x', '--'],
])('site %s is %s', (uuid, text) => expect(siteText(uuid, sites, 'Acme')).toBe(text));
