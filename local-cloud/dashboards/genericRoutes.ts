// Dashboards that the platform gives everybody: one for each type of sensor, and the alarms of a machine.
import { assetsOf, sensorOf } from '../assets/data';
import { isAtOrBelow } from '../assets/records';
import { uuidFor } from '../core/ids';
import { route, type Route } from '../core/route';
import { placeOf } from '../organisation/find';
import { openAlarmsOf } from './openAlarms';
import { sensorWidgetData, sensorWidgets } from './sensorDashboard';

/**
 * The text names no organisation or machine, so they all share this one id.
 */
const assetWidget = uuidFor('widget asset alarms');

/**
 * An alarm counts once, however many of its sensors lie at or below the path. Sensors are looked
 * up in the whole organisation, while openAlarmsOf has already kept to the place that the slug
 * names.
 */
function alarmsBelow(slug: string, path: string) {
  const { devices } = assetsOf(placeOf(slug).organisation.slug);
  const isInside = (id: number | null) => isAtOrBelow(devices.get(id ?? 0)?.fq_dg_path ?? '', path);
  return { data: openAlarmsOf(slug).filter(alarm => alarm.device_ids.some(isInside)) };
}

export const routes: Route[] = [
  route('device', 'GET', 'orgs/:slug/generic_dashboard', ({ query }) => {
    if (query.get('dashboard_type') === 'asset_dashboard')
      return { widgets: [{ widget_type: 'ASSET_ALARMS', widget_uuid: assetWidget }] };
    return { widgets: sensorWidgets(query.get('device_type') ?? '') };
  }),
  route('device', 'GET', 'orgs/:slug/generic_dashboard_widget/data', ({ params, query }) => {
    const sensorId = query.get('device_id');
    // A request without device_id is the one for a machine's alarms, and asset_path says which
    // machine. Otherwise the sensor is looked up before its widget is filled.
    if (sensorId === null) return alarmsBelow(params.slug, query.get('asset_path') ?? '');
    return sensorWidgetData(params.slug, sensorOf(params.slug, sensorId), query);
  }),
];
