// Bands of frequencies that are watched on each axis of an accelerometer.
import { type Datapoint, datapointsOf } from './datapoints';
import { axes } from './kinds';

/** Orders of the running speed, or fixed frequencies where a machine has no speed of its own. */
const bands = [
  { name: '1X', cfmin: 0.8, cfmax: 1.2, fmin: null, fmax: null, source: 'cloud' },
  { name: '2X', cfmin: 1.8, cfmax: 2.2, fmin: null, fmax: null, source: 'cloud' },
  { name: 'Bearing', cfmin: 0, cfmax: 0, fmin: 120, fmax: 1000.123456, source: 'device' },
  { name: 'BPFO', cfmin: 3.3, cfmax: 3.7, fmin: null, fmax: null, source: 'cloud' },
  // The blank before the comma is in the names of the real ones too.
  { name: 'Broadband ', cfmin: 0, cfmax: 0, fmin: 2, fmax: 1500, source: 'cloud' },
];

const alerts = (place: number) => ({
  alert_low: 0.05 * (place + 1),
  alert_warn: 0.1 * (place + 1),
  alert_error: 0.2 * (place + 1),
  alert_fatal: place === 2 ? -1 : 0.4 * (place + 1),
});

const rawRate = 3200;

/** Ids end in 50 to 64, after everything else that a sensor measures. */
export const narrowbandsOf = (sensor: Parameters<typeof datapointsOf>[0]) =>
  datapointsOf(sensor)
    .filter(({ sensor_type, odr }) => sensor_type === 'sns_accelerometer' && odr === rawRate)
    .map(({ dpid, datapoint_type }, axis) => ({
      raw_dpid: dpid,
      raw_datapoint_type: datapoint_type.replace(/_\d$/, ''),
      narrowband_config: bands.map((band, place) => ({
        nb_dpid: sensor.id * 100 + 50 + axis * bands.length + place,
        ...band,
        name: `${band.name}, ${axes[axis]}`,
        alerts: alerts(place),
      })),
    }));

type Sensor = Parameters<typeof datapointsOf>[0] & { is_in_powertrain: boolean };

/** With every band of a modelled machine; other sensors have only the one that their profile names. */
export function allDatapointsOf(sensor: Sensor): Datapoint[] {
  const datapoints = datapointsOf(sensor);
  if (!sensor.is_in_powertrain) return datapoints;
  const bandsOfAxes = narrowbandsOf(sensor).flatMap(({ narrowband_config, raw_datapoint_type }) =>
    narrowband_config.map(({ nb_dpid, name }) => ({
      dpid: nb_dpid,
      dp_name: name,
      datapoint_type: `NB_${raw_datapoint_type}`,
      sensor_type: 'sns_narrowband',
      unit: 'inches/second',
      datatype: 'number',
      is_live: false,
    })),
  );
  // The service lists the broadband ones last, and backwards.
  const isBroadband = ({ dp_name }: Datapoint) => dp_name.startsWith('Broadband');
  return [
    ...datapoints.filter(({ sensor_type }) => sensor_type !== 'sns_narrowband'),
    ...bandsOfAxes.filter(band => !isBroadband(band)),
    ...bandsOfAxes.filter(isBroadband).reverse(),
  ];
}
