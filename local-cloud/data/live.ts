// Live readings: one topic a datapoint, one message a second while somebody listens.
import { assetsOf } from '../assets/data';
import { heardTopics, publish } from '../core/broker';
import { datapointsOf } from '../plant/datapoints';
import { lastStep, pointAt } from './readings';

/**
 * `publishReading` splits the topic at its slashes and reads the parts by position, so both must
 * change together.
 */
export const topicOf = (organisation: string, sensorId: number, dpid: number) =>
  `readings/${organisation}/${sensorId}/${dpid}`;

async function publishReading(topic: string) {
  const [, organisation = '', sensorId, dpid] = topic.split('/');
  const sensor = assetsOf(organisation).devices.get(Number(sensorId));
  const datapoint = sensor && datapointsOf(sensor).find(own => own.dpid === Number(dpid));
  if (!sensor || !datapoint || sensor.provisioning_status !== 'PROVISIONED') return;
  // The time is rounded down to the datapoint's step, so that a live message carries the same
  // moment and value as the history.
  const point = pointAt(sensor, datapoint, lastStep(datapoint, Date.now()));
  await publish(topic, { data: { [datapoint.dpid]: point } });
}

/**
 * One timer serves the topics of all organisations. `??=` lets later calls keep it, and `unref`
 * lets the process end while it still runs.
 */
let beat: NodeJS.Timeout | undefined;

/** The first question for topics starts it. */
export function keepPublishing() {
  beat ??= setInterval(() => {
    for (const topic of heardTopics()) {
      if (topic.startsWith('readings/'))
        publishReading(topic).catch((error: unknown) => console.error(`Nothing published to ${topic}:`, error));
    }
  }, 1000).unref();
}
