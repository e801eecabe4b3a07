import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { withOwnSettings } from './ownSettings';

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
