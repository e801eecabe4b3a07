/*
 * Switches sensors of the working copy, given by port. If settings are found in the working copy,
 * the saved profile or the loaded templates, the reducer toggles the sensor at once. An optional
 * sensor without any goes to `switchOnOnceKnown`, with what its template request needs.
 */
import { useCallback } from 'react';
import { useSlugContext } from '@/core/contexts';
import { isCurrentSensorIsAvailbleInProfile } from '@/core/records/profile';
import { type RootState, useAppStore } from '@/core/store';
import { selectDeviceDetails, selectProfileDownload } from '@/features/device/records/public';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectSensorSettings } from '../workingCopy/selectors';
import { SensorSwitchActions } from './actions';
import { optionalSensors } from './templates';

/** Whether the sensor can be switched at once: it is on, or the settings that it starts with are known. */
const isKnown = (state: RootState, port: string): boolean => {
  const { newSettings, sensorTemplate } = selectSensorSettings(state);
  const { profileDownload } = selectProfileDownload(state);
  return (
    [newSettings, profileDownload].some(profile => isCurrentSensorIsAvailbleInProfile(profile ?? undefined, port)) ||
    sensorTemplate.some(template => template.port === port)
  );
};

/** Switches each sensor the other way. */
export const useSwitchSensors = () => {
  const store = useAppStore();
  const { slug } = useSlugContext();
  return useCallback(
    (ports: readonly string[]) => {
      // Read at the time of the call, so the callback needs no new identity when the state
      // changes.
      const { deviceId } = selectDeviceDetails(store.getState());
      for (const port of ports) {
        const sensor = optionalSensors.find(known => known.port === port);
        // The state is read anew for each port, as the dispatch before may have changed it.
        // Without a slug or device id the plain toggle runs, which leaves the profile as it is
        // when it finds no settings.
        if (slug && deviceId !== undefined && sensor && !isKnown(store.getState(), port))
          store.dispatch(SensorSwitchActions.switchOnOnceKnown({ slug, deviceId, sensor }));
        else
          store.dispatch(
            Actions.addDeviceSensorInProfile({
              sensorType: port,
              oldProfile: selectProfileDownload(store.getState()),
            }),
          );
      }
    },
    [store, slug],
  );
};
