/*
 * Turns the phone's motion samples into a screen orientation and holds it as state. Each sample
 * has to pass the phone's auto-rotation setting and then `orientationFromSample`, and only a
 * reading that differs from the last accepted one reaches the state. The two overrides set the
 * state directly and leave the accepted reading alone, so a sample that merely repeats it doesn't
 * undo them.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { listenToDeviceMotion, type MotionSample } from '@/core/phone/motion';
import { DeviceOrientation, isAutoRotationOn } from '@/core/phone/orientation';
import { orientationFromSample } from './sensorOrientation';

const sampleMs = 500;

export type SensorOrientation = {
  sensorOrientation: DeviceOrientation;
  overrideToLandscapeLeft: () => void;
  overrideToPortrait: () => void;
};

export const useSensorOrientation = ({
  disableAutoRotation = false,
}: { disableAutoRotation?: boolean } = {}): SensorOrientation => {
  const [sensorOrientation, setSensorOrientation] = useState<DeviceOrientation>(DeviceOrientation.Portrait);
  // The orientation that was last read from the phone. When the app turns the screen itself, this stays: the screen
  // turns back only once the phone is really held another way.
  const accepted = useRef<DeviceOrientation>(DeviceOrientation.Portrait);

  useEffect(() => {
    if (disableAutoRotation) return;
    let isListening = true;
    const take = async (sample: MotionSample) => {
      // The setting is asked for anew with each sample. The answer may come after the clean-up, so
      // `isListening` is looked at only once the wait is over.
      if (!(await isAutoRotationOn()) || !isListening) return;
      const found = orientationFromSample(sample, Platform.OS === 'android');
      if (found === undefined || found === accepted.current) return;
      accepted.current = found;
      setSensorOrientation(found);
    };
    const stop = listenToDeviceMotion(sample => void take(sample), sampleMs);
    return () => {
      isListening = false;
      stop();
    };
  }, [disableAutoRotation]);

  const overrideToLandscapeLeft = useCallback(() => setSensorOrientation(DeviceOrientation.LeftLandscape), []);
  const overrideToPortrait = useCallback(() => setSensorOrientation(DeviceOrientation.Portrait), []);
  return { sensorOrientation, overrideToLandscapeLeft, overrideToPortrait };
};
