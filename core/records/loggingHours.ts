// Sensors on battery log at hours at which their machine may run.
import { isContested } from '../utils/ownChanges';
import type { OperatingHours, SensorCommonProperties } from './profile';

type LoggingHours = SensorCommonProperties['logging_interval_bat_fe'];

/**
 * The whole day where nobody has said when the machine runs, or said it the wrong way round. What follows another
 * schedule fits any hours.
 */
export const logsWithin = (machine: Partial<OperatingHours> | undefined, hours: LoggingHours): boolean => {
  const [start, end] = [Number(machine?.start ?? 0), Number(machine?.end ?? 23)];
  const fits = (hour: number) => Number.isNaN(hour) || start > end || (hour >= start && hour <= end);
  return !Array.isArray(hours) || hours.every(text => fits(Number.parseInt(text, 10)));
};

const rangeOf = (machine: Partial<OperatingHours> | undefined) => [machine?.start, machine?.end];

/** Two people have said when the machine runs. Who is heard, is heard with the hours at which he lets it log. */
export const isRunContested = (...hours: [before?: OperatingHours, own?: OperatingHours, fresh?: OperatingHours]) => {
  const [before, own, fresh] = hours.map(rangeOf);
  return isContested(before, own, fresh);
};
