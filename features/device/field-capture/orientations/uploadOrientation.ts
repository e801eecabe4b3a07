// Writes the orientation that was chosen at a machine into the sensor's profile.
import { VTBugsnag } from '@/core/logging/bugsnag';
import { getEditedProfileObj, getMainOrientationNumber, getOrientationIdFromProfile } from '@/core/records/orientation';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { bindAccount } from '@/framework/offline/account';
import { noteFormerOrientation } from '@/framework/offline/orientations';
import { getDeviceDetails, getDeviceProfileByProfileUUID, updateProfile } from '@/features/device/records/public';

export interface OrientationUpload {
  deviceId: number;
  slug: string;
  orientationId: string;
  /** The row that keeps it on the phone, and what the cloud had at the last try. */
  orientationKey?: number;
  formerId?: string | null;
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
  const asOwner = bindAccount();
  const uuid = await readProfileUuid(upload);
  const profile = await readProfile(upload, uuid);
  const current = getOrientationIdFromProfile(profile);
  const isCurrent = (id: string) => getMainOrientationNumber(id) === getMainOrientationNumber(current);
  if (isCurrent(upload.orientationId))
    return console.info('Orientation in the profile is the same as user selected orientation, skipping upload');
  if (upload.formerId && !isCurrent(upload.formerId))
    return console.info('Somebody has chosen another orientation since the last try, skipping upload');
  const key = upload.orientationKey;
  if (key !== undefined) await asOwner(() => noteFormerOrientation(key, current));
  await updateProfile(upload.slug, getEditedProfileObj(profile, upload.orientationId), uuid);
  return console.info('Orientation upload successful!');
};
