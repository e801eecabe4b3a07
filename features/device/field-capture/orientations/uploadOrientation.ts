// Writes the orientation that was chosen at a machine into the sensor's profile.
import { VTBugsnag } from '@/core/logging/bugsnag';
import { getEditedProfileObj, getMainOrientationNumber, getOrientationIdFromProfile } from '@/core/records/orientation';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { getDeviceDetails, getDeviceProfileByProfileUUID, updateProfile } from '@/features/device/records/public';

export interface OrientationUpload {
  deviceId: number;
  slug: string;
  orientationId: string;
  /** What the sender knows already. */
  immediateUploadProfileDetails?: {
    profileUUID?: string;
    profileDownloadObj?: DeviceProfileRecord | Promise<DeviceProfileRecord>;
  };
}

const readProfileUuid = async ({
  slug,
  deviceId,
  immediateUploadProfileDetails: known,
}: OrientationUpload): Promise<string> => {
  const uuid = known?.profileUUID ?? (await getDeviceDetails({ slug, deviceId })).device_profile_uuid;
  if (!uuid) throw new Error('Profile UUID is undefined even after attempting get device details');
  return uuid;
};

const readKnownProfile = async ({ immediateUploadProfileDetails: known }: OrientationUpload) => {
  try {
    return await known?.profileDownloadObj;
  } catch (error) {
    VTBugsnag.notify('Failed to yield profileDownloadObj: ', error);
    return undefined;
  }
};

const readProfile = async (upload: OrientationUpload, profile_uuid: string): Promise<DeviceProfileRecord> => {
  const profile =
    (await readKnownProfile(upload)) ??
    (await getDeviceProfileByProfileUUID({ slug: upload.slug, profile_uuid, isEdit: true }));
  if (!profile) throw new Error('Profile Object is undefined even after attempting profile download');
  return profile;
};

/** Fails when the cloud doesn't have it. */
export const uploadOrientation = async (upload: OrientationUpload): Promise<void> => {
  const uuid = await readProfileUuid(upload);
  const profile = await readProfile(upload, uuid);
  const isChanged =
    getMainOrientationNumber(getOrientationIdFromProfile(profile)) !== getMainOrientationNumber(upload.orientationId);
  if (!isChanged)
    return console.info('Orientation in the profile is the same as user selected orientation, skipping upload');
  await updateProfile(upload.slug, getEditedProfileObj(profile, upload.orientationId), uuid);
  return console.info('Orientation upload successful!');
};
