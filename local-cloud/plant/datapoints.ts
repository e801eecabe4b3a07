// The one list of what a sensor measures. Values, alarms, analysis and the unit on the machine all take theirs from it.
import { kinds } from './kinds';
import { dpidOf, profileOf } from './profiles';

type Sensor = Parameters<typeof profileOf>[0] & { ext_datasource: string; provisioning_status: string };

export type Datapoint = {
  dpid: number;
  dp_name: string;
  datapoint_type: string;
  sensor_type: string;
  unit: string;
  datatype: string;
  is_live: boolean;
  odr?: number;
};

const kindByType = new Map(kinds.map(kind => [kind.type, kind]));

/** What an outside data source hands over: texts among numbers, and nothing that a profile could set. */
const outsideDatapoints = (id: number): Datapoint[] => [
  {
    dpid: id * 100 + 61,
    dp_name: 'Flow',
    datapoint_type: 'EXT_FLOW',
    sensor_type: 'external',
    unit: 'l/min',
    datatype: 'number',
    is_live: false,
  },
  {
    dpid: id * 100 + 62,
    dp_name: 'Machine State',
    datapoint_type: 'EXT_STATE',
    sensor_type: 'external',
    unit: '',
    datatype: 'string',
    is_live: false,
  },
];

/** Bands of frequencies that the cloud watches in the recordings. */
const narrowbandsOf = (sensor: Sensor): Datapoint[] =>
  profileOf(sensor)
    .profile_objects.sensor_configuration.filter(({ port }) => port.startsWith('SNS_NARROWBAND'))
    .flatMap(({ port, config }) =>
      config.datapoints.map(({ dpid, name }) => ({
        dpid: Number(dpid),
        dp_name: name,
        datapoint_type: port,
        sensor_type: 'sns_narrowband',
        unit: 'g',
        datatype: 'number',
        is_live: false,
      })),
    );

export function datapointsOf(sensor: Sensor): Datapoint[] {
  if (sensor.provisioning_status === 'NEVER-PROVISIONED') return [];
  if (sensor.ext_datasource !== '') return outsideDatapoints(sensor.id);
  const names = new Map<string | undefined, string>();
  for (const { config } of profileOf(sensor).profile_objects.sensor_configuration)
    for (const datapoint of config.datapoints) names.set(datapoint.datapoint_type, datapoint.name);
  const measured = kinds
    .filter(({ port, type }) => port === undefined || names.has(type))
    .map(kind => ({
      dpid: dpidOf(sensor.id, kind),
      dp_name: names.get(kind.type) ?? kind.name,
      datapoint_type: kind.type,
      sensor_type: kind.sensor,
      unit: kind.unit,
      datatype: 'number',
      is_live: kind.isLive ?? false,
      ...(kind.odr !== undefined && { odr: kind.odr }),
    }));
  return [...measured, ...narrowbandsOf(sensor)];
}

/** The sensor that a datapoint belongs to, and what it measures. */
export const datapointById = (dpid: number) => ({
  sensorId: Math.floor(dpid / 100),
  kind: kinds.find(({ number }) => number === dpid % 100),
});

export const kindOf = (datapointType: string) => kindByType.get(datapointType);
