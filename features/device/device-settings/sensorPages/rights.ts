import { AccessPermit, usePermissions } from '@/core/identity/rights';
import { DEVICE, DEVICE_PROFILE } from '@/core/identity/rightNames';

export const useMayUpdateProfile = () => usePermissions(DEVICE_PROFILE.UPDATE) === AccessPermit.ALLOW;
export const useMayUpdateRates = () => usePermissions(DEVICE.ODR_UPDATE) === AccessPermit.ALLOW;
export const useMayUpdateSampleCounts = () => usePermissions(DEVICE.ODR_SAMPLES_UPDATE) === AccessPermit.ALLOW;
