import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { isGroupOn, portsToSwitch } from './sensorGroups';

const group = 'Environment Temp, Surface Temp, Humidity';

it.each([
  [
    'all',
    ['SNS_TEMP_ENV', 'SNS_TEMP_SURFACE', 'SNS_HUMIDITY'],
    true,
    ['SNS_TEMP_ENV', 'SNS_TEMP_SURFACE', 'SNS_HUMIDITY'],
  ],
  ['one of three', ['SNS_ACCELEROMETER', 'SNS_TEMP_SURFACE'], true, ['SNS_TEMP_SURFACE']],
  ['none', ['SNS_MIC_AIRBORNE'], false, ['SNS_TEMP_ENV', 'SNS_TEMP_SURFACE', 'SNS_HUMIDITY']],
])('switches a group of which %s are there as a whole', (_name, ports, isOn, switched) => {
  const profile = sampleProfile({ sensors: ports.map(port => sampleEntry(port)) });
  expect([isGroupOn(profile, group), portsToSwitch(profile, group)]).toEqual([isOn, switched]);
});
