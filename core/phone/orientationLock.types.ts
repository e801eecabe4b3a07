/** How the phone is held, in the motion sensor's own values. */
export const DeviceOrientation = { Portrait: 0, RightLandscape: 90, UpsideDown: 180, LeftLandscape: -90 } as const;
export type DeviceOrientation = (typeof DeviceOrientation)[keyof typeof DeviceOrientation];

export type ScreenOrientation = 'PORTRAIT' | 'LANDSCAPE';

export interface OrientationLock {
  /** The side to which the phone itself is turned. */
  lockScreen(to: 'portrait' | 'landscapeLeft' | 'landscapeRight'): void;
  unlockScreen(): void;
  readScreenOrientation(): Promise<ScreenOrientation>;
  /** The system's own switch for turning the screen; true where there is none. */
  isAutoRotationOn(): Promise<boolean>;
}
