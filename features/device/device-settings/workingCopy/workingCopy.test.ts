/*
 * Runs action sequences through the working copy's reducer and checks the resulting state, so the
 * rules for cloud settings, sensors, logging hours and circles are tested together with their
 * wiring. Most tests go through `after`, which copies a sample profile before anything else,
 * because edits without a copy are dropped. Two readers built on it pick out the cloud
 * configuration or the common properties of one sensor. Each case gives the sample helpers just
 * the values that it is about, so other numbers in the expectations are the sample's own.
 */
import { type DeviceProfileRecord, getCurrentSensorDataFromProfile } from '@/core/records/profile';
import type { StoreAction } from '@/core/reducer';
import { DeviceProfileDownloadActions, GetDeviceSensorTemplateActions } from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Actions } from './actions';
import { currentNewSensorSettingsReducer as reducer } from './reducer';
import { sampleEntry, sampleProfile } from '@/test/sampleProfile';

/**
 * Spelled out instead of imported from the choices, so a change of the stored wording makes these
 * tests fail.
 */
const power = 'Same as power';
const battery = 'Same as battery';

/**
 * Starting from undefined lets the reducer supply its own initial state. The assertion at the end
 * is for the type alone, as undefined is just the seed.
 */
const after = (profile: DeviceProfileRecord, ...actions: StoreAction[]) =>
  [Actions.copySensorSettings(profile), ...actions].reduce(reducer, undefined)!;
const cloudAfter = (profile: DeviceProfileRecord, ...actions: StoreAction[]) =>
  after(profile, ...actions).newSettings!.profile_objects.cloud_configuration;
const propertiesAfter = (port: string, profile: DeviceProfileRecord, ...actions: StoreAction[]) =>
  getCurrentSensorDataFromProfile(after(profile, ...actions).newSettings!, port)!.config.common_properties;

// The columns are the days before, the day pressed, the extra action and the days after. In the
// last two rows the pressed day plays no part.
it.each([
  ['a day into its place', ['Mon', 'Fri'], 'Wed', undefined, ['Mon', 'Wed', 'Fri']],
  ['a day behind all others', ['Mon'], 'Sun', undefined, ['Mon', 'Sun']],
  ['the last day out', ['Mon'], 'Mon', undefined, []],
  ['all days', ['Sun', 'Tue'], 'Mon', 'add_all', ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun']],
  ['no days', ['Sun', 'Tue'], 'Mon', 'remove_all', []],
] as const)('puts %s', (_name, days, day, extra, expected) => {
  const profile = sampleProfile({ battery: { days } });
  const { cloud_update_interval_bat_fe: changed, operating_hours: hours } = cloudAfter(
    profile,
    Actions.modifyDaysSettings('cloud_update_interval_bat_fe', day, extra),
  );
  // Hour and minute are the sample's, and show that nothing but the days has changed.
  expect(changed).toEqual({ hour: 7, minute: 30, days: expected });
  // The operating hours have days of their own, which mustn't change along.
  expect(hours.days).toEqual(['Mon', 'Fri']);
});

// The columns are the end of the range that moves, its new hour, and the logging hours before and
// after. The other end stays at the sample's value: in the second row the range is 6 to 22, so
// '05:00' and '23:00' drop out.
it.each([
  ['hours that all lie before the start', 'start', 12, ['05:00', '10:00'], ['12:00']],
  ['those outside', 'start', 6, ['05:00', '23:00', '07:00', '22:00'], ['07:00', '22:00']],
  ['those after the end', 'end', '9', ['09:00', '10:00'], ['09:00']],
  ['"Same as power"', 'start', 0, power, ['00:00']],
  ['nothing chosen', 'start', 0, '', []],
] as const)('keeps logging hours within the operating hours: %s', (_name, key, hour, logging, expected) => {
  // Humidity stands for the sensors outside `vibrationPorts`; its value has to come back
  // untouched.
  const sensors = ['SNS_ACCELEROMETER', 'SNS_MIC_STRUCT_BORNE', 'SNS_HUMIDITY'].map(port =>
    sampleEntry(port, { logging_interval_bat_fe: logging }),
  );
  const change = Actions.modifyOperatingHoursSettings('operating_hours', key, hour);
  const read = (port: string) => propertiesAfter(port, sampleProfile({ sensors }), change).logging_interval_bat_fe;
  expect([read('SNS_ACCELEROMETER'), read('SNS_MIC_STRUCT_BORNE'), read('SNS_HUMIDITY')]).toEqual([
    expected,
    expected,
    logging,
  ]);
  // One row passes the text '9', which has to be stored as a number.
  expect(cloudAfter(sampleProfile(), change).operating_hours[key]).toBe(Number(hour));
});

const batteryHour = (value: number | string) =>
  Actions.modifyCUIBatterySettings('cloud_update_interval_bat_fe', 'hour', value);
const powerHours = (value: number | string) =>
  Actions.modifyCUIPowerSettings('cloud_update_interval_pwr_fe', 'hour_interval', value);

// The columns are the battery hour and the power interval before, the change, and then battery
// hour, battery minute and power interval after. The minute starts at 30 and falls to 0 only in
// the row where the battery side is given its own time. In the last row both sides follow each
// other at first, and a plain '24' for power ends that.
it.each([
  ['battery follows power, which followed it', 7, battery, batteryHour(power), [power, 30, 1]],
  ['battery follows power', 7, 6, batteryHour(power), [power, 30, 6]],
  ['power follows battery, which followed it', power, 6, powerHours(battery), [0, 0, battery]],
  ['power follows battery', 7, 6, powerHours(battery), [7, 30, battery]],
  ['numbers come as texts', power, battery, powerHours('24'), [power, 30, 24]],
])('uploads: %s', (_name, hour, hour_interval, change, expected) => {
  const changed = cloudAfter(sampleProfile({ battery: { hour }, power: { hour_interval } }), change);
  const { cloud_update_interval_bat_fe: onBattery, cloud_update_interval_pwr_fe: onPower } = changed;
  expect([onBattery.hour, onBattery.minute, onPower.hour_interval]).toEqual(expected);
});

/**
 * Changes the schedule of the environment sensors, while `fast` below reaches the accelerometer
 * and the structure-borne microphone.
 */
const slow = (key: Parameters<typeof Actions.modifyTemperatureHumidityAirborneSettings>[1], value: string) =>
  Actions.modifyTemperatureHumidityAirborneSettings('SNS_TEMP_SURFACE', key, value);
const fast = Actions.modifyAccelerometerOtherThanDataPoints;

// Both pairs are in the order battery, power. The other side may change only where a circle would
// arise: a plain 'Every 1 hr' on battery leaves 'Same as battery' on power alone. Battery logging
// of the vibration sensors follows rules of its own: breaking a circle gives power 'Every 1 hr',
// and a second press of the same hour or of 'Same as power' takes it back.
it.each([
  ['SNS_HUMIDITY', slow('logging_interval_bat_fe', power), 'logging', ['', battery], [power, 'Every 15 min']],
  ['SNS_HUMIDITY', slow('logging_interval_bat_fe', 'Every 1 hr'), 'logging', ['', battery], ['Every 1 hr', battery]],
  ['SNS_HUMIDITY', slow('logging_interval_pwr_fe', battery), 'logging', [power, ''], ['Every 15 min', battery]],
  ['SNS_HUMIDITY', slow('sampling_interval_bat_fe', power), 'sampling', ['', battery], [power, 'Every 5 min']],
  ['SNS_HUMIDITY', slow('sampling_interval_pwr_fe', battery), 'sampling', [power, ''], ['Every 15 min', battery]],
  ['SNS_ACCELEROMETER', fast('sampling_interval_bat_fe', power), 'sampling', ['', battery], [power, 'Every 5 min']],
  ['SNS_ACCELEROMETER', fast('sampling_interval_pwr_fe', battery), 'sampling', [power, ''], ['Every 15 min', battery]],
  [
    'SNS_ACCELEROMETER',
    fast('sampling_interval_bat_fe', 'Every 1 hr'),
    'sampling',
    ['', battery],
    ['Every 1 hr', battery],
  ],
  ['SNS_ACCELEROMETER', fast('logging_interval_bat_fe', power), 'logging', [['05:00'], battery], [power, 'Every 1 hr']],
  ['SNS_ACCELEROMETER', fast('logging_interval_bat_fe', power), 'logging', [power, battery], ['', battery]],
  ['SNS_ACCELEROMETER', fast('logging_interval_bat_fe', '05:00'), 'logging', ['', ''], [['05:00'], '']],
  ['SNS_ACCELEROMETER', fast('logging_interval_bat_fe', '05:00'), 'logging', [['05:00'], ''], [[], '']],
  ['SNS_MIC_STRUCT_BORNE', fast('logging_interval_pwr_fe', battery), 'logging', [power, ''], [['06:00'], battery]],
])('%s: the two schedules never follow each other (%#)', (port, change, kind, [onBattery, onPower], expected) => {
  // `kind` selects the two fields, which are filled and read back in the same order.
  const keys = [`${kind}_interval_bat_fe`, `${kind}_interval_pwr_fe`] as const;
  const sensors = [sampleEntry(port, { [keys[0]]: onBattery, [keys[1]]: onPower })];
  const changed = propertiesAfter(port, sampleProfile({ sensors }), change) as Record<string, unknown>;
  expect(keys.map(key => changed[key])).toEqual(expected);
});

// The columns are the accelerometer's hours, the microphone's own, the value pressed, and what
// both end with. In the first row the microphone already has '06:00', so a press applied to its
// own hours would remove it; starting from ['08:00'] adds it to both.
it.each([
  [['08:00'], ['06:00'], '06:00', ['08:00', '06:00']],
  [['08:00'], power, power, power],
  [power, ['06:00'], power, ''],
])('gives the microphone the logging hours that the page shows: %j and %j, then %s', (shown, own, change, expected) => {
  // The microphone stands first here, so the result can't depend on the accelerometer being listed
  // before it.
  const sensors = [
    sampleEntry('SNS_MIC_STRUCT_BORNE', { logging_interval_bat_fe: own }),
    sampleEntry('SNS_ACCELEROMETER', { logging_interval_bat_fe: shown }),
  ];
  for (const port of ['SNS_ACCELEROMETER', 'SNS_MIC_STRUCT_BORNE'])
    expect(propertiesAfter(port, sampleProfile({ sensors }), fast('logging_interval_bat_fe', change))).toMatchObject({
      logging_interval_bat_fe: expected,
    });
});

it('sets range and sample count of the accelerometer alone, and of the microphone alone', () => {
  // Both sensors have a `samples_count`: the 2048 below is meant for the accelerometer, and the
  // microphone has to keep its 128.
  const sensors = [sampleEntry('SNS_MIC_STRUCT_BORNE', { samples_count: 128 }), sampleEntry('SNS_ACCELEROMETER')];
  const changed = after(
    sampleProfile({ sensors }),
    fast('acc_g_range', '32'),
    fast('samples_count', 2048),
    Actions.modifyStructureBorneODRSamplingCount('sampling_frequency', 8000),
  );
  // Comparing the whole list also covers the order of the sensors and the fields that weren't set.
  // The range went in as '32' and is stored as a number.
  expect(changed.newSettings!.profile_objects.sensor_configuration).toEqual([
    sampleEntry('SNS_MIC_STRUCT_BORNE', { samples_count: 128, sampling_frequency: 8000 }),
    sampleEntry('SNS_ACCELEROMETER', { acc_g_range: 32, samples_count: 2048 }),
  ]);
});

it('sets every datapoint of a rate, whether numbers or texts name it, and no other', () => {
  // The first two datapoints have the same rate, once as a number and once as a text. The third
  // has another rate and fixed values, so any change to it shows.
  const rates = (enable: boolean, no_of_readings: number) => [
    { odr: 3200, enable, no_of_readings, filter: null },
    { odr: '3200', enable, no_of_readings },
    { odr: 320, enable: false, no_of_readings: 1 },
  ];
  const profile = (datapoints: object[]) =>
    sampleProfile({ sensors: [sampleEntry('SNS_ACCELEROMETER', {}, datapoints)] });
  const changed = after(
    profile(rates(false, 1)),
    Actions.modifyAccelerometerEnableNoOfReadings('enable', true, '3200'),
    Actions.modifyAccelerometerEnableNoOfReadings('no_of_readings', '3', 3200),
  );
  // Compared as text, which takes in the order of the keys, the `filter` of null and whether each
  // `odr` is still a number or a text.
  expect(JSON.stringify(changed.newSettings)).toBe(JSON.stringify(profile(rates(true, 3))));
});

it('takes a switched-on sensor from the saved profile, else from its template, else from nowhere', () => {
  // The second sensor shows that the others stay, and that one switched on again is placed behind
  // them.
  const saved = sampleProfile({
    sensors: [sampleEntry('SNS_MIC_AIRBORNE', { samples_count: 1 }), sampleEntry('SNS_AI')],
  });
  const template = (samples_count: number) =>
    GetDeviceSensorTemplateActions.getDeviceSensorTemplateSuccess(
      sampleEntry('SNS_HUMIDITY', { samples_count }) as never,
    );
  // The saved profile travels in the action, because the reducer looks there for the settings of a
  // sensor that is switched on.
  const toggle = (sensorType: string) =>
    Actions.addDeviceSensorInProfile({ sensorType, oldProfile: { status: 'SUCCESS', profileDownload: saved } });
  const sensorsAfter = (...actions: StoreAction[]) =>
    after(saved, ...actions).newSettings!.profile_objects.sensor_configuration;

  const off = toggle('SNS_MIC_AIRBORNE');
  expect(sensorsAfter(off)).toEqual([sampleEntry('SNS_AI')]);
  expect(sensorsAfter(off, off)).toEqual([
    sampleEntry('SNS_AI'),
    sampleEntry('SNS_MIC_AIRBORNE', { samples_count: 1 }),
  ]);
  // Two templates for one port: the first, with 5, is used. That is why older templates have to be
  // cleared before new ones are requested.
  expect(sensorsAfter(template(5), template(6), toggle('SNS_HUMIDITY')).at(-1)).toEqual(
    sampleEntry('SNS_HUMIDITY', { samples_count: 5 }),
  );
  // With no settings to be found the profile stays equal, yet the state is marked as changed.
  expect(after(saved, toggle('SNS_HUMIDITY'))).toMatchObject({ newSettings: saved, isSettingsChanged: true });
});

it('follows the saved profile, and keeps what is edited when somebody else saves', () => {
  // A read of the saved profile, with the battery hour and the start of the operating hours that
  // it brings.
  const read = (hour: number, start = 6) =>
    DeviceProfileDownloadActions.deviceProfileDownloadSuccess(sampleProfile({ battery: { hour }, hours: { start } }));
  // No copy action is needed here: the first successful read fills the working copy.
  const timesAfter = (...actions: StoreAction[]) => {
    const cloud = actions.reduce(reducer, undefined)!.newSettings!.profile_objects.cloud_configuration;
    return [cloud.cloud_update_interval_bat_fe.hour, cloud.operating_hours.start];
  };
  // Without edits the second read simply replaces the first.
  expect(timesAfter(read(1), read(2))).toEqual([2, 6]);
  // The edited hour 5 outlasts two reads, while the start, which nobody edited here, follows them
  // to 8 and then 9. The second of them shows that an edit survives being laid over a newer
  // profile once already.
  expect(timesAfter(read(1), batteryHour(5), read(2, 8), read(3, 9))).toEqual([5, 9]);
});

it("forgets a sensor's settings with its profile, so that the next sensor is never given them", () => {
  // With `newSettings` at null, `useSaveSettings` sends nothing and further edits are dropped.
  const left = after(sampleProfile(), DeviceProfileDownloadActions.resetDeviceProfileDownloadState());
  expect(left.newSettings).toBeNull();
});

it('leaves the saved profile alone, and knows nothing to change before one was copied', () => {
  const saved = sampleProfile({ sensors: [sampleEntry('SNS_ACCELEROMETER', { logging_interval_bat_fe: ['07:00'] })] });
  // Taken as text beforehand, since the reducer is handed this very object and a change in place
  // would alter both.
  const before = JSON.stringify(saved);
  // These reach a list of days, the operating hours along with the logging hours that depend on
  // them, and the hours of a sensor.
  const changes = [
    Actions.resetDaysSettings('operating_hours', ['Sat']),
    Actions.modifyOperatingHoursSettings('operating_hours', 'start', 9),
    fast('logging_interval_bat_fe', '10:00'),
  ];
  expect(after(saved, ...changes).isSettingsChanged).toBe(true);
  expect(JSON.stringify(saved)).toBe(before);
  // The same changes without a copy before them: each returns the state as it was, so the initial
  // state comes out.
  expect(changes.reduce(reducer, undefined)).toEqual({
    newSettings: null,
    sensorTemplate: [],
    isSettingsChanged: false,
  });
});
