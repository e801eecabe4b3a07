import { useEffect } from 'react';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { LocationStateTypes } from './actions';

/** On iOS a missing permission can't be asked for twice: the log says why nothing is found. */
export const LocationPermissioniOSScreenOffHandler = ({
  locationManager: { state },
}: {
  locationManager: { state: LocationStateTypes };
}) => {
  useEffect(() => {
    if (readPhoneSystem().os === 'ios' && state === LocationStateTypes.LOCATION_PERMISSION_NOT_GRANTED)
      console.warn('Location permission is missing; only the settings of the phone can grant it');
  }, [state]);
  return null;
};
