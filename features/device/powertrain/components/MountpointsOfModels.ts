// Gives every component the mount points of its model, also those whose card is closed.
import { useEffect, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import type { PowertrainFormAsset } from '../form/state';
import { selectCatalogue, selectPowertrainForm } from '../selectors';
import { modelOf } from './catalogue';

const keyOf = ({ manufacturer, subclass, model }: PowertrainFormAsset) =>
  JSON.stringify([manufacturer.value, subclass.value, model.value]);

/** Draws nothing, so that a key press in the form draws nothing more than its field. */
export const MountpointsOfModels = () => {
  const dispatch = useAppDispatch();
  const assets = useAppSelector(state => selectPowertrainForm(state).assets);
  const { status, components: catalogue } = useAppSelector(selectCatalogue);
  // Remembers for which model each component got its mount points: giving them again would undo what the user ticked.
  const given = useRef(new Map<number, string>());

  useEffect(() => {
    if (status !== 'SUCCESS') return;
    for (const [place, asset] of assets.entries()) {
      const key = keyOf(asset);
      if (given.current.get(asset.id) === key) continue;
      given.current.set(asset.id, key);
      const mountpoints = modelOf(asset, catalogue)?.mount_points.map(name => ({ name, isSelected: true }));
      if (mountpoints) dispatch(PowertrainActions.addAllMountpoints(place, mountpoints));
    }
  }, [assets, status, catalogue, dispatch]);
  return null;
};
