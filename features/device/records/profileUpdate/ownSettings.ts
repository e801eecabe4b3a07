// Lays what a user has changed in a sensor's profile over what somebody else has saved meanwhile.
import type { DeviceProfileRecord } from '@/core/records/profile';
import { deepEqual } from '@/core/utils/deep';
import { isContested, withOwnChanges } from '@/core/utils/ownChanges';
import { withSoundSettings } from './soundSettings';

/** By these the entries of a profile's lists are told apart, wherever they stand. */
const names = ['port', 'datapoint_type'];

type Profiles = [before: DeviceProfileRecord, edited: DeviceProfileRecord, fresh: DeviceProfileRecord];

const merge = (...[before, edited, fresh]: Profiles) => {
  const mixed = withOwnChanges(before, edited, fresh, names);
  return { mixed, sound: mixed === fresh ? mixed : withSoundSettings(mixed, edited, fresh) };
};

export const withOwnSettings = (...profiles: Profiles): DeviceProfileRecord => merge(...profiles).sound;

/** Also where two changes of different settings don't go together, so that the user's own stand and theirs don't. */
export const areSettingsContested = (...profiles: Profiles): boolean => {
  const { mixed, sound } = merge(...profiles);
  return !deepEqual(mixed, sound) || isContested(...profiles, names);
};
