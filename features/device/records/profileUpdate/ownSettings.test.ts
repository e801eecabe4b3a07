import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { areSettingsContested, withOwnSettings } from './ownSettings';

const of = (hour: number | string, hour_interval: number | string, onBattery: string, onPower: string) => {
  const schedule = { logging_interval_bat_fe: onBattery, logging_interval_pwr_fe: onPower };
  const sensors = [sampleEntry('SNS_HUMIDITY', schedule)];
  return sampleProfile({ battery: { hour }, power: { hour_interval }, sensors });
};
const [power, battery] = ['Same as power', 'Same as battery'];
const before = of(7, 4, 'Every 1 hr', 'Every 5 min');

it('keeps what others have saved, but no two schedules that wait for each other', () => {
  const own = of(7, battery, 'Every 1 hr', battery);
  expect(withOwnSettings(before, own, of(9, 4, 'Every 2 hr', 'Every 5 min'))).toEqual(
    of(9, battery, 'Every 2 hr', battery),
  );
  expect(withOwnSettings(before, own, of(power, 4, power, 'Every 5 min'))).toEqual(own);
});

/** An accelerometer that logs at these hours while its machine runs, faces this way and measures at these rates. */
const machine = (start: number, end: number, hours: string[], names = 'XYZ', rates = [true, true]) => {
  const datapoints = names.split('').map((name, place) => ({
    name,
    datapoint_type: `AXIS_${place}`,
    enable: rates[place % 2],
  }));
  const sensors = [sampleEntry('SNS_ACCELEROMETER', { logging_interval_bat_fe: hours }, datapoints)];
  return sampleProfile({ hours: { start, end }, sensors });
};
const day = machine(6, 22, ['08:00']);

it.each([
  ['hours at which the machine runs', machine(8, 18, ['08:00']), machine(20, 23, ['20:00'])],
  ['hours at which it runs, with those to log', machine(3, 22, ['08:00']), machine(20, 22, ['20:00'])],
  ['hours to log, while it runs at others', machine(6, 22, ['14:00']), machine(6, 12, ['08:00'])],
  ['ways to face', machine(6, 22, ['08:00'], 'YXZ'), machine(6, 22, ['08:00'], 'XZY')],
  ['rates', machine(6, 22, ['08:00'], 'XYZ', [true, false]), machine(6, 22, ['08:00'], 'XYZ', [false, true])],
])('two who choose %s get the last choice whole, and are told so', (_, own, theirs) => {
  expect(withOwnSettings(day, own, theirs)).toEqual(own);
  expect(areSettingsContested(day, own, theirs)).toBe(true);
});

it('keeps what they have chosen where it goes together with the own choice', () => {
  const [own, theirs] = [machine(7, 18, ['08:00']), machine(6, 22, ['08:00', '12:00'], 'YXZ')];
  expect(withOwnSettings(day, own, theirs)).toEqual(machine(7, 18, ['08:00', '12:00'], 'YXZ'));
  expect(areSettingsContested(day, own, theirs)).toBe(false);
});
