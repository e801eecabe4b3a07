export type PositionAccuracy = 'Highest' | 'High' | 'Balanced' | 'Low' | 'Lowest';

export interface Position {
  coords: {
    latitude: number;
    longitude: number;
    altitude: number | null;
    accuracy: number | null;
    altitudeAccuracy: number | null;
    heading: number | null;
    speed: number | null;
  };
  /** epoch milliseconds */
  timestamp: number;
}

export interface PositionService {
  readPosition(accuracy: PositionAccuracy): Promise<Position>;
  /** Whether the phone's location is switched on, and (Android) in its accurate mode. */
  readLocationServices(): Promise<{ isOn: boolean; isAccurate: boolean }>;
  /** Android: asks the system to switch location on in its accurate mode; elsewhere opens nothing. */
  askForLocationServices(): Promise<void>;
}
