// Values that the platform derives from those of sensors, and from where on they count as anomalies.
import { sensorOf } from '../assets/data';
import type { Device } from '../assets/records';
import { invalid } from '../core/errors';
import { route, type Route } from '../core/route';

const kinds = [
  {
    name: 'Temperature above ambient',
    unit: 'degreeC',
    anomaly_levels: { alert_warn: 20, alert_error: 35, alert_fatal: 50 },
  },
  {
    name: 'Vibration over baseline',
    unit: 'inches/second',
    anomaly_levels: { alert_warn: 0.3, alert_error: 0.5, alert_fatal: 0.8 },
  },
  // Still learning, so it has no levels yet.
  { name: 'Energy ratio' },
];

const expressionsOf = ({ id, name, suborg_uuid }: Device) => {
  const kind = kinds[id % kinds.length]!;
  return { ...kind, name: `${name}: ${kind.name}`, suborg_uuid };
};

const idsIn = (text: string): number[] => {
  try {
    const ids: unknown = JSON.parse(text);
    if (Array.isArray(ids)) return ids.map(Number);
  } catch {
    // Refused below, like any other value that isn't a list.
  }
  throw invalid('device_ids must be a list of ids');
};

export const routes: Route[] = [
  route(
    'device',
    'GET',
    'orgs/:slug/derived_expressions',
    ({ params, query }) => ({
      derived_expressions: idsIn(query.get('device_ids') ?? '[]').map(id => expressionsOf(sensorOf(params.slug, id))),
    }),
    { right: 'view_data device' },
  ),
];
