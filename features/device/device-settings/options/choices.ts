// What can be chosen for each sensor setting, and what is shown where a profile says nothing.
import { NBAlertLevelType } from '@/features/device/records/public';

/** One choice of an interval: the text shown and the value that the profile keeps. */
export interface IntervalOption {
  label: string;
  value: string;
}

// Labels capitalise what profiles write small.
export const sameAsPower: IntervalOption = { label: 'Same as Power', value: 'Same as power' };
export const sameAsBattery: IntervalOption = { label: 'Same as Battery', value: 'Same as battery' };

/** Hz, of the structure-borne microphone. */
export const odrOptions = [8000, 16_000, 32_000, 48_000, 80_000];
export const defaultODR = 80_000;

const sampleStep = 128;
export const sampleCountOptions = Array.from({ length: 32 }, (_, place) => (place + 1) * sampleStep);
export const defaultAccelSampleCount = 128;
export const defaultSampleCountStructureborne = 4096;

export const gRangeOptions = [8, 16, 32, 64];
export const defaultGRange = 8;
export const noOfODRReading = [1, 2, 3];

const hours = Array.from({ length: 24 }, (_, hour) => String(hour));
/** Hours at which the machine may start to operate, and at which sensors on battery may log. */
export const hoursFrom: readonly string[] = hours;
export const hoursTo: readonly string[] = hours.slice(1);

export const nbAlertLevelMap = {
  [NBAlertLevelType.alert_low]: 'Low',
  [NBAlertLevelType.alert_warn]: 'Moderate',
  [NBAlertLevelType.alert_error]: 'High',
  [NBAlertLevelType.alert_fatal]: 'Critical',
};
