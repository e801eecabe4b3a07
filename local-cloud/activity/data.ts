// What people and devices did lately: a few hundred entries for the last day, fewer for the time before.
import { assetsOf } from '../assets/data';
import { randomFrom } from '../core/ids';
import { inWorld } from '../core/world';
import { organisations } from '../organisation/data';

export type Activity = {
  resource_type: string;
  resource_id: string;
  resource_name: string;
  app_feature: string;
  username: string;
  message: string;
  timestamp: number;
  suborg_uuid: string;
};

const deeds: [feature: string, message: string][] = [
  ['Device Settings', 'Changed the sampling schedule'],
  ['Alarms', 'Acknowledged an alarm'],
  ['Provisioning', 'Provisioned the sensor'],
  ['Device Settings', 'Renamed the sensor'],
  ['Firmware', 'Applied firmware 2.4.0'],
  ['Asset Groups', 'Moved the sensor to another group'],
  ['Alarms', 'Marked an alarm as fixed'],
];

const HOUR = 3_600_000;

export const activitiesOf = inWorld(() => {
  const now = Date.now();
  const lists = new Map<string, Activity[]>();
  for (const { slug, members } of organisations()) {
    const random = randomFrom(5);
    const devices = [...assetsOf(slug).devices.values()].slice(0, 60);
    const entries = Array.from({ length: slug === 'acme' ? 420 : 30 }, (_, index): Activity => {
      const device = devices[Math.floor(random() * devices.length)]!;
      const member = members[index % Math.min(5, members.length)]!;
      const [app_feature, message] = deeds[index % deeds.length]!;
      const age = index < 300 ? random() * 23 * HOUR : 24 * HOUR + random() * 60 * 24 * HOUR;
      return {
        resource_type: 'Device',
        resource_id: String(device.id),
        resource_name: device.name,
        app_feature,
        username: `${member.first_name} ${member.last_name}`,
        message,
        timestamp: Math.round(now - age),
        suborg_uuid: device.suborg_uuid,
      };
    });
    lists.set(slug, entries);
  }
  return lists;
});
