import { useEffect } from 'react';
import { useDeepCompareEffect } from '@/components/hooks/useDeepCompareEffect';
import { usePreviousState } from '@/components/hooks/usePreviousState';
import { useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { getVAAppliedSettingsState } from '../selectors';

/**
 * Series that the user has switched off stay off until other sensors or another narrowband are drawn. The first sensors
 * after the start don't count as others: they are only applied once the screen is there, and a link may have switched
 * off some of their series.
 */
export const useForgottenLegends = (forgetTrendline: () => void, forgetEventChart: () => void) => {
  const { selectedSensors, selectedNarrowband } = useAppSelector(getVAAppliedSettingsState);
  const sensorsBefore = usePreviousState(selectedSensors);
  const narrowbandBefore = usePreviousState(selectedNarrowband);
  useDeepCompareEffect(() => {
    if (!sensorsBefore?.length) return;
    forgetTrendline();
    forgetEventChart();
  }, [selectedSensors]);
  useEffect(() => {
    if (narrowbandBefore && selectedNarrowband && !deepEqual(narrowbandBefore, selectedNarrowband)) forgetTrendline();
    // Must only run when the narrowband changes, not when the value before it does.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [selectedNarrowband]);
};
