// Writes the orientation that was chosen at a machine into the sensor's profile.
import { getEditedProfileObj, getMainOrientationNumber, getOrientationIdFromProfile } from '@/core/records/orientation';
import { bindAccount } from '@/framework/offline/account';
import { noteFormerOrientation } from '@/framework/offline/orientations';
import { changeProfile, getDeviceDetails } from '@/features/device/records/public';

export interface OrientationUpload {
  deviceId: number;
  slug: string;
  orientationId: string;
  /** The row that keeps it on the phone, and what the cloud had at the last try. */
  orientationKey?: number;
  formerId?: string | null;
  /** Where the sender knows it already. */
  profileUUID?: string;
}

const readProfileUuid = async ({ slug, deviceId, profileUUID }: OrientationUpload): Promise<string> => {
  const uuid = profileUUID ?? (await getDeviceDetails({ slug, deviceId })).device_profile_uuid;
  if (!uuid) throw new Error('Profile UUID is undefined even after attempting get device details');
  return uuid;
};

const isSame = (one: string, other: string) => getMainOrientationNumber(one) === getMainOrientationNumber(other);

/** Fails when the cloud doesn't have it. */
export const uploadOrientation = async (upload: OrientationUpload): Promise<void> => {
  const { slug, orientationId, orientationKey: key } = upload;
  const asOwner = bindAccount();
  let { formerId } = upload;
  await changeProfile({ slug, profile_uuid: await readProfileUuid(upload), isEdit: true }, async profile => {
    const current = getOrientationIdFromProfile(profile);
    if (isSame(orientationId, current)) {
      console.info('Orientation in the profile is the same as user selected orientation, skipping upload');
      return undefined;
    }
    if (formerId && !isSame(formerId, current)) {
      console.info('Somebody has chosen another orientation since the last try, skipping upload');
      return undefined;
    }
    formerId = current;
    if (key !== undefined) await asOwner(() => noteFormerOrientation(key, current));
    return getEditedProfileObj(profile, orientationId);
  });
  console.info('Orientation settled in the cloud');
};
