/*
 * Advises turning the phone when the charts are dense, and stops once the advice has been
 * dismissed often enough. Density comes from the store and from the sliding window event, which
 * the chart settings emit. A dismissal is held in two ways: for the current charts in local state,
 * and as a running total in the phone's storage.
 */
import { useEffect, useState } from 'react';
import { ChartRotateButton } from '@/components/kit/ChartButtons/ChartButtons';
import { VTBanner } from '@/components/kit/VTBanner/VTBanner';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { DomainType } from '@/core/config/enums';
import { eventSlidingWindowConfig, nativeEventEmitter } from '@/core/config/events';
import { keyVAChartTraceFullscreenWarnDismissCount } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { useAppSelector } from '@/core/store';
import { getVAMasterControllerState } from '../selectors';

const mostDismissals = 3;
const advice =
  'For better viewing experience, it is recommended to switch to landscape mode when exploring charts with detailed data';

/**
 * Takes the message first and returns the handler, so it fits directly into a promise. A storage
 * failure is logged and the count in memory goes on working.
 */
const warn = (what: string) => (error: unknown) => console.warn(what, describeError(error));

const useDismissals = () => {
  const [count, setCount] = useState(0);
  // The count is 0 until the read ends. A missing or unreadable text also gives 0, because
  // `Number` then yields 0 or NaN: "2" becomes 2, "x" becomes 0.
  useEffect(() => {
    keyValue
      .getItem(keyVAChartTraceFullscreenWarnDismissCount)
      .then(text => setCount(Number(text) || 0), warn('Dismissals of the landscape hint were not read'));
  }, []);
  const add = () => {
    setCount(count + 1);
    keyValue
      .setItem(keyVAChartTraceFullscreenWarnDismissCount, String(count + 1))
      .catch(warn('A dismissal of the landscape hint was not kept'));
  };
  return { count, add };
};

const useHasSlidingWindow = () => {
  const [hasWindow, setHasWindow] = useState(false);
  // Removal needs the same function that was added, so `follow` is created once inside the effect.
  useEffect(() => {
    const follow = ({ isEnabled }: { isEnabled: boolean }) => setHasWindow(isEnabled);
    nativeEventEmitter.addListener(eventSlidingWindowConfig, follow);
    return () => nativeEventEmitter.removeListener(eventSlidingWindowConfig, follow);
  }, []);
  return hasWindow;
};

/** Dense charts are hard to read on a phone held upright. */
export const FullScreenModeBannerHandler = ({ rotate }: { rotate: () => void }) => {
  const { qSettings, traceDataState } = useAppSelector(getVAMasterControllerState);
  const hasSlidingWindow = useHasSlidingWindow();
  const { count, add } = useDismissals();
  const isPortrait = useOrientation() === 'PORTRAIT';
  const isTime = qSettings.selectedDomain === DomainType.TIME;
  const traceCount = traceDataState.chartData.length;
  // One trace in the frequency domain is not dense. The same trace with a sliding window in the
  // time domain is, and two traces are dense in either domain.
  const isDense = (isTime && hasSlidingWindow) || traceCount > 1;
  // Dismissing the banner only holds for the charts that show now. When they change, it may come up again.
  const charts = `${isTime} ${hasSlidingWindow} ${traceCount}`;
  const [hint, setHint] = useState({ charts, isDismissed: false });
  // Setting state during render makes React render again before anything is painted, so an old
  // dismissal never shows for new charts. The comparison stops this from looping: "true true 1"
  // replaces "true false 1" once, then both are equal.
  if (hint.charts !== charts) setHint({ charts, isDismissed: false });
  const isVisible = isDense && count < mostDismissals && !hint.isDismissed;
  // With `charts` as a dependency, the phone also vibrates when the charts change while the hint
  // remains visible.
  useEffect(() => {
    if (isVisible) VTHapticFeedback.warning();
  }, [isVisible, charts]);

  if (!isPortrait) return null;
  // Only this action adds to the total. "Go fullscreen" just rotates and leaves the count as it
  // was.
  const dismiss = () => {
    setHint({ charts, isDismissed: true });
    add();
  };
  return (
    <VTBanner
      visible={isVisible}
      icon={() => <ChartRotateButton onPress={rotate} />}
      actions={[
        { label: 'Dismiss', onPress: dismiss },
        { label: 'Go fullscreen', onPress: rotate },
      ]}
    >
      {advice}
    </VTBanner>
  );
};
