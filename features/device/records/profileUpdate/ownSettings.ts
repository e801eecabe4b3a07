// Lays what a user has changed in a sensor's profile over what somebody else has saved meanwhile.
import type { DeviceProfileRecord } from '@/core/records/profile';
import { deepEqual } from '@/core/utils/deep';
import { isContested, withOwnChanges } from '@/core/utils/ownChanges';
import { type Profiles, withSoundSettings } from './soundSettings';

/** By these the entries of a profile's lists are told apart, wherever they stand. */
const names = ['port', 'datapoint_type'];

const merge = (...profiles: Profiles) => {
  const [, , fresh] = profiles;
  const mixed = withOwnChanges(...profiles, names);
  return { mixed, sound: mixed === fresh ? mixed : withSoundSettings(mixed, ...profiles) };
};

export const withOwnSettings = (...profiles: Profiles): DeviceProfileRecord => merge(...profiles).sound;

/** Also where two changes of different settings don't go together, so that the user's own stand and theirs don't. */
export const areSettingsContested = (...profiles: Profiles): boolean => {
  const { mixed, sound } = merge(...profiles);
  return !deepEqual(mixed, sound) || isContested(...profiles, names);
};
