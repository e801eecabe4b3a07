// Keeps the sensor profile for live mode as new as the cloud's.
import { useEffect } from 'react';
import { keyAllOdrEnabledVevurUduzuProfile } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store';
import { allODREnabledProfileDetailsActions, AllODREnabledProfileStatus } from '@/features/device/records/public';

const selectProfile = (state: RootState) => state.features.devices.allODREnabledProfileReducer;

export const useDefaultProfile = () => {
  const dispatch = useAppDispatch();
  const { status, allODREnabledProfileDetails: details } = useAppSelector(selectProfile);
  useEffect(() => {
    if (status !== AllODREnabledProfileStatus.READY || !details) return;
    keyValue
      .setItem(keyAllOdrEnabledVevurUduzuProfile, JSON.stringify(details))
      .catch(error => console.warn("Error storing device default profile in App's storage:", describeError(error)));
  }, [status, details]);
  // Also after the organisation has changed, which empties what was read.
  const isUnread = status === AllODREnabledProfileStatus.INIT;
  useEffect(() => {
    if (isUnread) dispatch(allODREnabledProfileDetailsActions.allODREnabledProfileDetailsProgress());
  }, [dispatch, isUnread]);
};
