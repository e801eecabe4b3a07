import { useEffect } from 'react';
import { useDeepCompareEffect, usePreviousState } from '@/components/hooks';
import { useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { getVAAppliedSettingsState } from '../selectors';

/**
 * Series that the user has switched off stay off, until other sensors or another narrowband are drawn.
 * What a link has switched off outlasts the first ones, which are only applied once the screen is there.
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
    // Only the change counts, not what it was compared with.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [selectedNarrowband]);
};
