import { defaultTimeStampRange } from '@/core/utils/dates';
import { buildAssetList } from '@/features/device/assets/public';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import type { AlarmVisit } from '../routes';
import { filtersOfVisit } from './visitFilters';

const groups = [
  sampleGroup(1, '', { device_ids: [11] }),
  sampleGroup(2, '1'),
  sampleGroup(3, ''),
  sampleGroup(4, '', { name: 'Pump', device_ids: [14] }),
  sampleGroup(5, '', { name: 'Pump', device_ids: [15], powertrain_id: 9 }),
];
const devices = [
  sampleDevice(11, '1', { alert_level: 'ALERT_FATAL', sensor_alert_level: 'ALERT_WARNING' }),
  sampleDevice(12, '1.2'),
  sampleDevice(13, ''),
];
const nodes = buildAssetList(groups, devices);
const named = (name: string) => nodes.find(node => node.name === name);

it.each<[string, AlarmVisit, object | undefined]>([
  ['nothing', {}, undefined],
  ['the sidebar', { navigateTS: 1, deviceOrGroupData: null }, undefined],
  [
    'a link',
    { universalLinkingOtherInfo: { path: '5,6', state: 'NEW,ACK', severity: 'ALERT_FATAL', start: '10', end: '20' } },
    { deviceIds: [5, 6], statuses: ['NEW', 'ACK'], severities: ['ALERT_FATAL'], tsRange: { startTS: 10, endTS: 20 } },
  ],
  [
    'a link with empty values',
    { universalLinkingOtherInfo: { alarm_type: 'ASSET', path: '', severity: '', start: '' } },
    { deviceIds: [], statuses: [], severities: [], tsRange: defaultTimeStampRange },
  ],
  ['a link that names nothing', { universalLinkingOtherInfo: {} }, { deviceIds: [], severities: [], name: '' }],
  ['a link whose sensors make no sense', { universalLinkingOtherInfo: { path: 'x' } }, { deviceIds: [0] }],
  ['a sensor', { deviceOrGroupData: named('Sensor 11') }, { deviceIds: [11], severities: ['ALERT_FATAL'] }],
  [
    "a sensor's other level",
    { deviceOrGroupData: named('Sensor 11'), alertKey: 'sensor_alert_level' },
    { severities: ['ALERT_WARNING'] },
  ],
  [
    'a sensor without that level',
    { deviceOrGroupData: named('Sensor 12'), alertKey: 'sensor_alert_level' },
    { deviceIds: [12], severities: [] },
  ],
  ['a group with all below it', { deviceOrGroupData: named('Group 1') }, { deviceIds: [11, 12], severities: [] }],
  [
    'one severity of a group',
    { assetName: 'Group 1', severity: 'ALERT_ERROR' },
    { deviceIds: [11, 12], severities: ['ALERT_ERROR'] },
  ],
  ['an empty group', { assetName: 'Group 3' }, { deviceIds: [0] }],
  ['one of two machines of the same name', { assetName: 'Pump', assetId: 9 }, { deviceIds: [15] }],
  ['both, where only the name is known', { assetName: 'Pump' }, { deviceIds: [14, 15] }],
  ['a machine that is gone', { assetName: 'Nowhere' }, { deviceIds: [0] }],
  ['certain alarms', { otherFeatureRedirection: { alarmIds: [7] } }, { ids: [7], deviceIds: [], severities: [] }],
])('reads %s', (_, visit, expected) => {
  expect({ filters: filtersOfVisit(visit, nodes) }).toMatchObject({ filters: expected });
});
