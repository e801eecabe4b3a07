import { AccessPermit, DEVICE, DEVICE_PROFILE, usePermissions } from '@/features/auth/public';

export const useMayUpdateProfile = () => usePermissions(DEVICE_PROFILE.UPDATE) === AccessPermit.ALLOW;
export const useMayUpdateRates = () => usePermissions(DEVICE.ODR_UPDATE) === AccessPermit.ALLOW;
export const useMayUpdateSampleCounts = () => usePermissions(DEVICE.ODR_SAMPLES_UPDATE) === AccessPermit.ALLOW;
