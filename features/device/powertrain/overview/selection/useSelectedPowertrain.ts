// The powertrain that all tabs of the screen look at.
import { useMemo, useState } from 'react';
import { useSlugContext } from '@/core/contexts';
import { type RootState, useAppSelector } from '@/core/store';

export const selectSelectedPowertrain = (state: RootState) =>
  state.features.devices.powertrainsScreen.selectedPowertrain;

/**
 * Undefined as soon as the organisation changes, until something new is selected: the new organisation must not be
 * asked for sensors of the old one.
 */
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
