// Chart and web-view screens may turn a phone to landscape; everywhere else it stays upright.
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, type ViewStyle } from 'react-native';
import { ChartRotateButton } from '@/components/kit/ChartButtons/ChartButtons';
import type { CircleChartButtonProps } from '@/components/kit/ChartButtons/CircleChartButton';
import { OrientationProgressOverlay } from '@/components/kit/OrientationProgressOverlay/OrientationProgressOverlay';
import { useVTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawerContext';
import { nonNotchPadding } from '@/components/theme/commonStyles';
import { isTablet } from '@/components/theme/metrics';
import { describeError } from '@/core/logging/describeError';
import { DeviceOrientation, rotateLock } from '@/core/phone/orientation';
import { useBackKey } from './useBackKey';
import { useKeyboard } from './useKeyboard';
import { useLatestRef } from './useLatestRef';
import { useOrientation } from './useOrientation';
import { usePreviousState } from './usePreviousState';
import { useSafeNavigation } from './useSafeNavigation';
import { useSensorOrientation } from './useSensorOrientation';
import { useUprightElsewhere } from './useUprightElsewhere';
import { waitTillKeyboardDismiss } from './waitTillKeyboard';

// How long the overlay hides a turning screen. Who waits for the turn itself waits half of it.
export const orientationTransitionWaitTime = 2000;

/**
 * Doesn't fail: when no hiding is reported within the default 200 ms, that is logged and the
 * caller goes on with its turn.
 */
const hideKeyboard = async () => {
  Keyboard.dismiss();
  try {
    await waitTillKeyboardDismiss();
  } catch (error) {
    console.warn('Failed to wait for keyboard to hide', describeError(error));
  }
};

/**
 * Says whether the overlay has to stand. Each `show` starts a timer that takes it away after 2000
 * ms, and unmounting clears the timers, so none of them sets state later.
 */
const useTurningOverlay = () => {
  const [isTurning, setIsTurning] = useState(false);
  const hiding = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    // The set is only added to and never replaced, so this reading from the first drawing also
    // holds the timers that start later.
    const timers = hiding.current;
    return () => timers.forEach(clearTimeout);
  }, []);
  const show = useCallback(() => {
    setIsTurning(true);
    hiding.current.add(setTimeout(() => setIsTurning(false), orientationTransitionWaitTime));
  }, []);
  return { isTurning, show };
};

/**
 * Brings window, sensor and user together for screens that may lie on their side. The sensor, the
 * back key and the rotate button all go through `rotate`, which clears the way and shows the
 * overlay; the `rotateLock` that is handed out beside it does neither.
 */
export const useWebviewScreenRotation = (backAction: () => void, disableAutoRotation = false) => {
  const orientation = useOrientation();
  const drawer = useVTRightDrawerContext();
  const navigation = useSafeNavigation() as { closeDrawer?: () => void } | null;
  const { isKeyboardVisible } = useKeyboard();
  const { sensorOrientation, overrideToLandscapeLeft, overrideToPortrait } = useSensorOrientation({
    disableAutoRotation,
  });
  const previousSensorOrientation = usePreviousState(sensorOrientation);
  const { isTurning, show } = useTurningOverlay();
  // `rotate` and the sensor effect read these through the ref. As dependencies they would give
  // `rotate` a new identity, and the effect would then run again and could turn the screen because
  // a keyboard or drawer had changed.
  const latest = useLatestRef({ orientation, drawer, navigation, isKeyboardVisible, previousSensorOrientation });

  // Closes the drawers and waits for the keyboard before the overlay and the lock, so that the
  // turn starts on a settled screen. Without a target the choice is left to `rotateLock`, and the
  // overrides bring `sensorOrientation` in line with a turn that no sample asked for.
  const rotate = useCallback(
    async (target?: DeviceOrientation) => {
      const now = latest.current;
      now.navigation?.closeDrawer?.();
      now.drawer.close?.();
      if (now.isKeyboardVisible) await hideKeyboard();
      show();
      rotateLock(target, overrideToLandscapeLeft, overrideToPortrait);
    },
    [latest, show, overrideToLandscapeLeft, overrideToPortrait],
  );

  // Follows changes of `sensorOrientation`, whether from a sample or an override. A turn to
  // landscape that the app began itself therefore comes through here once more, now with its
  // target named.
  useEffect(() => {
    const { previousSensorOrientation: before, orientation: shown } = latest.current;
    const isLandscape =
      sensorOrientation === DeviceOrientation.LeftLandscape || sensorOrientation === DeviceOrientation.RightLandscape;
    // Portrait is also the starting value, so it turns something only when there was an earlier
    // orientation and the window isn't upright already.
    const isBackUpright =
      sensorOrientation === DeviceOrientation.Portrait && before !== undefined && shown !== 'PORTRAIT';
    if (isLandscape || isBackUpright) void rotate(sensorOrientation);
  }, [sensorOrientation, latest, rotate]);

  // Newer systems turn no tablet on request, and nobody could leave.
  useBackKey(() => {
    // On a phone in landscape the first press only turns the screen, and the next one, once the
    // window is upright, leaves.
    if (isTablet || orientation === 'PORTRAIT') backAction();
    else void rotate();
  });

  // When the screen is covered, the held orientation goes back to portrait along with the lock, so
  // no landscape padding remains when it returns.
  useUprightElsewhere(overrideToPortrait);

  const renderChartRotateButton = (props: Partial<CircleChartButtonProps>, testID?: string) =>
    isTablet ? null : <ChartRotateButton {...props} testID={testID} onPress={() => void rotate()} />;

  const orientationChangeOverlayRenderer = () => (isTurning ? <OrientationProgressOverlay /> : null);

  // The notch side gets the safe-area inset, the other side a little air.
  const getLandscapePadding = (left: number, right: number): ViewStyle => {
    // With 44 and 30 as insets and 10 as `nonNotchPadding`, left landscape gives 44 and 10, right
    // landscape 10 and 30.
    if (sensorOrientation === DeviceOrientation.Portrait) return {};
    return {
      paddingLeft: sensorOrientation === DeviceOrientation.LeftLandscape ? left : nonNotchPadding,
      paddingRight: sensorOrientation === DeviceOrientation.RightLandscape ? right : nonNotchPadding,
    };
  };

  return { rotate, rotateLock, renderChartRotateButton, orientationChangeOverlayRenderer, getLandscapePadding };
};
