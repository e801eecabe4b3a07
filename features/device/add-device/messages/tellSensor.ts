// A command of the set-up to the connected sensor.
import { askSensor, type SensorRequestParams } from '@/framework/ble/public';
import { SetUpFailure } from '../step';
import { getReadWriteWrapperErrorMessage } from './sensorFailures';

interface Command {
  /** As the installer reads it: "Failed to send ... command". */
  name: string;
  title?: string;
  timeoutMessage?: string;
}

/** Returns the reply; a sensor that gives none ends the step. */
export function* tellSensor(request: SensorRequestParams, { name, title, timeoutMessage }: Command) {
  const answer = yield* askSensor(request);
  if (answer.data) return answer.data.jsonData ?? {};
  const kind = answer.isUnsent ? 'write' : 'read';
  throw new SetUpFailure(getReadWriteWrapperErrorMessage(kind, answer.error, name, timeoutMessage), title);
}
