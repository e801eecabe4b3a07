// What can be wrong, in the words of the alarms, and where each kind of alarm leads to.
import type { Device } from '../assets/records';
import { portalLink } from '../core/address';
import { datapointsOf } from '../plant/datapoints';
import { faultOf } from '../plant/faults';
import type { Alarm, AlarmKind } from './records';

type Finding = Pick<Alarm, 'anomaly' | 'diagnosis' | 'recommendation' | 'unit'>;

const overheating: Finding = {
  anomaly: 'High temperature',
  diagnosis: 'Lack of lubrication',
  recommendation: 'Check oil level and pump',
  unit: 'degreeC',
};
const lowBattery: Finding = {
  anomaly: 'Low battery',
  diagnosis: 'The battery is nearly used up',
  recommendation: 'Replace the battery',
  unit: 'percent',
};
const silence: Finding = {
  anomaly: 'No contact',
  diagnosis: 'The sensor has missed three uploads',
  recommendation: 'Check the signal at the machine',
  unit: null,
};

/** A machine has one fault, which now and then shows as heat rather than as vibration. */
export function findingOf(kind: AlarmKind, id: number, sensorId: number): Finding {
  if (kind === 'SENSOR') return id % 2 === 0 ? lowBattery : silence;
  const { orders: _orders, ...fault } = faultOf(sensorId);
  return id % 4 === 2 ? overheating : fault;
}

const dayMs = 86_400_000;

type Way = Pick<Alarm, 'redirect_url_type' | 'redirect_url'>;

/** Sensors differ in what they measure: a temperature where there is one, and a recording that isn't too large. */
const shownOf = (device: Device) => {
  const all = datapointsOf(device);
  const value = all.find(({ datapoint_type }) => datapoint_type.startsWith('SNS_TEMP')) ?? all[0];
  return { value: value?.dpid, recording: all.find(({ odr = 0 }) => odr > 0 && odr <= 3200)?.dpid };
};

/** Every kind of way out comes up; most alarms name none and lead to the vibration analysis. */
export function wayOut(id: number, slug: string, device: Device, latest: number): Way {
  const page = (path: string) => portalLink(`${slug}/app/${path}`);
  const trend = (type: string, more: string) =>
    page(
      `workflow/trend-analysis?trendType=${type}&deviceId=${device.id}&startts=${latest - 15 * dayMs}&endts=${latest}${more}`,
    );
  const { value, recording } = shownOf(device);
  const ways: (Way | undefined | 0)[] = [
    value && { redirect_url_type: 'sensorData', redirect_url: page(`devices/${device.id}/data?datapointId=${value}`) },
    undefined,
    { redirect_url_type: 'sensorDashboard', redirect_url: page(`devices/${device.id}/dashboard`) },
    recording && {
      redirect_url_type: 'waterfall',
      redirect_url: trend('waterfall', `&datapointId=${recording}&eventCount=20`),
    },
    { redirect_url_type: 'vibrationAnalysis' },
    { redirect_url_type: 'orbitPlot', redirect_url: trend('orbitPlot', '') },
    { redirect_url_type: 'custom', redirect_url: portalLink('legal/terms-and-conditions') },
    { redirect_url_type: 'assetDashboard', redirect_url: page('custom-dashboard') },
  ];
  return ways[id % ways.length] || {};
}
