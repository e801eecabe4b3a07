// A sensor is as badly off as the worst of its open alarms, and with it every group above.
import { assetsOf } from '../assets/data';
import { tellGroupsOn } from '../assets/edits';
import { worse } from '../assets/levels';
import type { AlertLevel, Device } from '../assets/records';
import { tellDevices } from '../assets/tell';
import type { Organisation } from '../organisation/data';
import { alarmsOf } from './data';
import { type Alarm, type AlarmKind, isOpen } from './records';

const worstOf = (alarms: Alarm[], kind: AlarmKind): AlertLevel =>
  alarms
    .filter(({ alarm_type }) => alarm_type === kind)
    .reduce<AlertLevel>(
      (worst, { severity }) => (severity === 'ALERT_LOW' ? worst : worse(worst, severity)),
      'ALERT_NONE',
    );

/** Updates the alert levels of sensors and groups. Call it after these alarms have changed. */
export function letLevelsFollow(organisation: Organisation, changed: Alarm[]) {
  const { devices } = assetsOf(organisation.slug);
  const open = [...alarmsOf(organisation.slug).values()].filter(isOpen);
  const sensorIds = new Set(changed.flatMap(({ device_ids }) => device_ids.filter(id => id !== null)));
  const edits = [...sensorIds].flatMap(id => {
    const before = devices.get(id);
    const own = open.filter(({ device_ids }) => device_ids.includes(id));
    const [ofMachine, ofSensor] = [worstOf(own, 'ASSET'), worstOf(own, 'SENSOR')];
    if (!before || (before.asset_alert_level === ofMachine && before.sensor_alert_level === ofSensor)) return [];
    const after: Device = {
      ...before,
      alert_level: ofMachine,
      asset_alert_level: ofMachine,
      sensor_alert_level: ofSensor,
    };
    devices.set(id, after);
    return [{ before, after }];
  });
  if (edits.length === 0) return;
  tellDevices(organisation, edits);
  tellGroupsOn(organisation, ...edits.map(({ after }) => after.fq_dg_path));
}
