// One odd field costs nothing but itself: each case reads such an answer and draws from it what its screen shows.
import { SIMSlotType } from '@/core/config/enums';
import { AlarmPhase } from '@/core/records/alarm';
import { removeNotRequiredKeys } from '@/core/records/profile';
import { getItems } from '@/features/dashboard/items/dashboardItems';
import { getDashboards } from '@/features/dashboard/list/dashboardList';
import { orderedWidgets, queryMapOf } from '@/features/dashboard/widgets/widgetList';
import { redirectOf } from '@/features/alarms/card/redirectOf';
import { getAlarmList } from '@/features/alarms/list/alarmList';
import { getAlarmNotesChatMessages } from '@/features/alarms/notes/chatModel';
import { FetchAlarmNotes } from '@/features/alarms/notes/requests';
import { getDeviceDetails } from '@/features/device/records/details/details';
import { networkOf, noNetwork } from '@/features/device/device-details/settingsTab/simCards';
import { bandName } from '@/features/device/device-settings/narrowbands/bandTexts';
import { getNarrowbands } from '@/features/device/records/narrowbands/narrowbands';
import { getDeviceProfileByProfileUUID } from '@/features/device/records/profiles/profiles';
import { operatingHoursText } from '@/features/device/device-settings/schedule/texts';
import { getRawDeviceDatapoints } from '@/features/device/records/public';
import { sensorsOfDevice } from '@/features/workflow/va/sensors/buildList';
import { takePowertrain } from '@/features/device/powertrain/cloud/answers';
import { loadPowertrain } from '@/features/device/powertrain/form/load';
import { PowertrainInitialState } from '@/features/device/powertrain/form/state';
import { fakeCloud } from '@/test/fakeCloud';
import { sampleProfile } from '@/test/sampleProfile';

const slug = 'acme';
const alarms = {
  slug,
  alarmType: 'ASSET',
  alarmStatusTypes: ['NEW'],
  apiAlarmSeverityType: ['ALERT_FATAL'],
  selectedAlarmPhase: AlarmPhase.ACTIVE,
} as const;
const sensorQuery = { type: 'device', data: { devices: [null, { deviceId: 7, datapoints: null }], duration: null } };

it.each<[string, unknown, () => Promise<unknown>, unknown]>([
  [
    'an alarm that leads nowhere and names no sensor',
    { results: [null, { name: 'Without an id' }, { alarm_id: 1, redirect_url_type: null, device_ids: null }] },
    async () => (await getAlarmList(alarms)).results.map(alarm => [redirectOf({ alarm } as never).title, alarm.name]),
    [['Vibration Analysis', '']],
  ],
  [
    'a note of nobody',
    [{ content: 'Checked', note_type: 'text', user_name: null, timestamp: 5 }],
    async () => {
      const notes = await FetchAlarmNotes.fetch(slug, 1);
      return getAlarmNotesChatMessages(notes, { state: [], severity: [] }, undefined, undefined, 'u').map(
        ({ text }) => text,
      );
    },
    ['Checked'],
  ],
  [
    'a null among SIM cards',
    { network_details: { connected_via: 'CELLULAR', cellular_section: { SIMS: [null, { slot_id: 2, APN: 'm2m' }] } } },
    async () => networkOf(await getDeviceDetails({ slug, deviceId: 7 }), SIMSlotType.SIM2, noNetwork).sim.APN,
    'm2m',
  ],
  [
    'a narrowband without a name',
    { narrowbands: [{ narrowband_config: [{ name: null }, { name: '1X, Y' }] }, { narrowband_config: null }] },
    async () => (await getNarrowbands({ slug, deviceId: 7 })).map(one => one.narrowband_config.map(bandName)),
    [['', '1X'], []],
  ],
  [
    'a profile without operating hours, which a save leaves out again',
    { ...sampleProfile(), profile_objects: { cloud_configuration: { operating_hours: null }, version: '2' } },
    async () => {
      const profile = await getDeviceProfileByProfileUUID({ slug, profile_uuid: 'p' });
      const { cloud_configuration: cloud } = profile.profile_objects;
      return [operatingHoursText(cloud), removeNotRequiredKeys(profile).profile_objects.cloud_configuration];
    },
    ['', {}],
  ],
  [
    'a powertrain without its profile',
    undefined,
    async () => {
      const { name, additionalSettings: settings } = loadPowertrain(
        PowertrainInitialState,
        takePowertrain({ name: 'Saw', assets: null, profile_config_json: null }),
        'edit',
      );
      const { operatingHours, loggingIntervalBattery, samplingIntervalBattery } = settings;
      return [name.value, operatingHours.end, loggingIntervalBattery, samplingIntervalBattery.value];
    },
    ['Saw', 23, ['0'], 'Every 15 min'],
  ],
  [
    'a dashboard without a name',
    [{ dashboard_uuid: 'a', name: null }, { dashboard_uuid: 'b', name: 'Plant' }, null, { name: 'Without an id' }],
    async () => (await getDashboards({ slug, role_uuid: 'r' })).map(({ name }) => name),
    ['--', 'Plant'],
  ],
  [
    'a widget without a description, and one whose query has gaps',
    { dashboard_items: [{}, { config: { title: 'Heat', type: 'raw_data', dataConfig: { query: sensorQuery } } }] },
    async () => {
      const { dashboard_items: items } = await getItems({ slug, dashboard_uuid: 'a' });
      return orderedWidgets(items).map(item => queryMapOf(item).query);
    },
    [undefined, { type: 'device', data: { devices: [{ deviceId: 7, datapoints: [] }] } }],
  ],
  [
    'datapoints without a name, and a sensor without any, in the choice of an analysis',
    {
      datapoints: [
        { device_id: 1, datapoints: [{ dpid: 5, dp_name: null }, null] },
        { device_id: 2, datapoints: null },
      ],
    },
    async () =>
      (await getRawDeviceDatapoints(slug, [1, 2], true)).datapoints.map(
        device => sensorsOfDevice(device, 'Saw').length,
      ),
    [1, 0],
  ],
])('%s', async (_, answer, read, shown) => {
  fakeCloud.answersAll(answer);
  expect(await read()).toEqual(shown);
});
