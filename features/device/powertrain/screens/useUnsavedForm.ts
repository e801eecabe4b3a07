import { useState } from 'react';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { useAppSelector, useAppStore } from '@/core/store';
import type { PowertrainState } from '../form/state';
import { selectPowertrainForm } from '../selectors';

/** What only the user fills in. The rest also changes while the catalogue and the firmware arrive. */
const entriesOf = ({ name, rpmMin, rpmMax, defaultCPM, assets, narrowbands }: PowertrainState): string => {
  const ofComponents = assets.flatMap(asset => [asset.assetName, asset.serialNumber, asset.class, asset.model]);
  return JSON.stringify([
    narrowbands?.filename,
    ...[name, rpmMin, rpmMax, defaultCPM, ...ofComponents].map(({ value }) => value || undefined),
  ]);
};

/** A link waits once the form differs from the one with which the editor began. */
export const useUnsavedForm = (): void => {
  const store = useAppStore();
  const [begun] = useState(() => entriesOf(selectPowertrainForm(store.getState())));
  useUnsavedText(
    useAppSelector(state => entriesOf(selectPowertrainForm(state)) !== begun),
    'this powertrain',
  );
};
