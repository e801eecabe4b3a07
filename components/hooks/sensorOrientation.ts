// Which way a phone is held, from the angles of its motion sensor (radians).
import type { MotionSample } from '@/core/phone/motion';
import { DeviceOrientation } from '@/core/phone/orientation';

const fromAngles = (gamma: number, beta: number): DeviceOrientation | undefined => {
  const sideways = Math.abs(gamma);
  const upright = Math.abs(beta);
  if (sideways <= 0.04 && upright <= 0.24) return DeviceOrientation.Portrait;
  if ((sideways <= 1 || sideways >= 2.3) && upright >= 0.5) return DeviceOrientation.Portrait;
  if (sideways <= 0.7) return undefined;
  return gamma < 0 ? DeviceOrientation.LeftLandscape : DeviceOrientation.RightLandscape;
};

// A phone that lies flat must not turn a screen back that was turned on purpose.
const isUpright = (gamma: number, beta: number) =>
  Math.abs(beta) >= 1 || (Math.abs(gamma) <= 0.075 && Math.abs(beta) >= 0.6);

const orientations: readonly unknown[] = Object.values(DeviceOrientation);

// Nothing: the sample says too little to turn the screen.
export const orientationFromSample = (
  { orientation, rotation }: MotionSample,
  isAndroid: boolean,
): DeviceOrientation | undefined => {
  if (orientation === undefined || !rotation) return undefined;
  // What Android itself reports follows the screen, not the phone.
  const found = isAndroid ? fromAngles(rotation.gamma, rotation.beta) : orientation;
  if (found === undefined || !orientations.includes(found)) return undefined;
  return found === DeviceOrientation.Portrait && !isUpright(rotation.gamma, rotation.beta) ? undefined : found;
};
