// What can be wrong, in the words of the alarms, and where each kind of alarm leads to.
import type { Device } from '../assets/records';
import { portalLink } from '../core/address';
import type { Alarm, AlarmKind } from './records';

type Finding = [anomaly: string, diagnosis: string, recommendation: string, unit: string | null];

export const findings: Record<AlarmKind, Finding[]> = {
  ASSET: [
    ['High vibration', 'Bearing wear on the outer race', 'Plan a bearing change within two weeks', 'g'],
    ['Imbalance', 'Deposit on the impeller', 'Clean and balance the impeller', 'inches/second'],
    ['High temperature', 'Lack of lubrication', 'Check oil level and pump', 'degreeC'],
    ['Misalignment', 'Coupling out of line', 'Align the coupling', 'inches/second^2'],
  ],
  SENSOR: [
    ['Low battery', 'The battery is nearly used up', 'Replace the battery', 'percent'],
    ['No contact', 'The sensor has missed three uploads', 'Check the signal at the machine', null],
  ],
};

const dayMs = 86_400_000;

type Way = Pick<Alarm, 'redirect_url_type' | 'redirect_url'>;

/** Every kind of way out comes up; most alarms name none and lead to the vibration analysis. */
export function wayOut(id: number, slug: string, device: Device, latest: number): Way {
  const page = (path: string) => portalLink(`${slug}/app/${path}`);
  const trend = (type: string, more: string) =>
    page(
      `workflow/trend-analysis?trendType=${type}&deviceId=${device.id}&startts=${latest - 15 * dayMs}&endts=${latest}${more}`,
    );
  const ways: (Way | undefined)[] = [
    { redirect_url_type: 'sensorData', redirect_url: page(`devices/${device.id}/data?datapointId=${device.id}14`) },
    undefined,
    { redirect_url_type: 'sensorDashboard', redirect_url: page(`devices/${device.id}/dashboard`) },
    { redirect_url_type: 'waterfall', redirect_url: trend('waterfall', `&datapointId=${device.id}04&eventCount=20`) },
    { redirect_url_type: 'vibrationAnalysis' },
    { redirect_url_type: 'orbitPlot', redirect_url: trend('orbitPlot', '') },
    { redirect_url_type: 'custom', redirect_url: portalLink('legal/terms-and-conditions') },
    { redirect_url_type: 'assetDashboard', redirect_url: page('custom-dashboard') },
  ];
  return ways[id % ways.length] ?? {};
}
