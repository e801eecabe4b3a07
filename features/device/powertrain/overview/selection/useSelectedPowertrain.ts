// The powertrain that all tabs of the screen look at.
import { useMemo, useState } from 'react';
import { useSlugContext } from '@/core/contexts';
import { type RootState, useAppSelector } from '@/core/store';

export const selectSelectedPowertrain = (state: RootState) =>
  state.features.devices.powertrainsScreen.selectedPowertrain;

/** Nothing from the moment the organisation changes: the new one must never be asked for the old one's sensors. */
export const useSelectedPowertrain = () => {
  const { slug } = useSlugContext();
  const selected = useAppSelector(selectSelectedPowertrain);
  const [left, setLeft] = useState({ slug, powertrain: undefined as typeof selected });
  if (left.slug === slug) return selected === left.powertrain ? undefined : selected;
  setLeft({ slug, powertrain: selected });
  return undefined;
};

const noIds: readonly number[] = [];

/** The sensors of the selected powertrain; the same list as long as the selection stays. */
export const useSelectedDeviceIds = (): readonly number[] => {
  const ids = useSelectedPowertrain()?.device_ids;
  return useMemo(() => ids?.filter(id => id !== null) ?? noIds, [ids]);
};
