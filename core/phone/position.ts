/*
 * Reads the real position from the browser, but takes the state of the location services from the
 * simulated phone. Asking for the services records the call and switches both simulated flags on,
 * so the next `readLocationServices` reports them as on and accurate.
 */
import type { PositionService } from './position.types';
import { recordPhoneCall } from './records';
import { simulatedPhone } from './simulatedPhone';

export type { Position, PositionAccuracy } from './position.types';

export const readPosition: PositionService['readPosition'] = accuracy =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords, timestamp }) => {
        // Spreading `coords` would miss these values, since they are getters on the browser
        // object's prototype and not its own properties.
        const { latitude, longitude, altitude, accuracy: metres, altitudeAccuracy, heading, speed } = coords;
        resolve({
          coords: { latitude, longitude, altitude, accuracy: metres, altitudeAccuracy, heading, speed },
          timestamp,
        });
      },
      error => reject(new Error(error.message)),
      { enableHighAccuracy: accuracy === 'Highest' || accuracy === 'High' },
    );
  });

export const readLocationServices: PositionService['readLocationServices'] = async () => ({
  isOn: simulatedPhone.isLocationOn,
  isAccurate: simulatedPhone.isLocationAccurate,
});

export const askForLocationServices: PositionService['askForLocationServices'] = async () => {
  recordPhoneCall('position', 'askForServices');
  simulatedPhone.isLocationOn = true;
  simulatedPhone.isLocationAccurate = true;
};
