// The parts of the sensor settings that other screens draw too.
export { DaysPicker } from './schedule/DaysPicker';
export { HourRangePicker } from './schedule/HourRangePicker';
export { UnreadProfile } from './sensorList/UnreadProfile';
