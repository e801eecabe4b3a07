// What every screen does on which somebody works beside a machine, with or without network.
import { useEffect } from 'react';
import { useFieldFlow } from '@/components/hooks/useFieldFlow';
import { allowSleep, keepAwake } from '@/core/phone/keepAwake';
import { useAppDispatch } from '@/core/store';
import { BleMasterControllerWrapperActions } from '../master/actions';

/** The screen starts the framework when it needs a sensor; it is stopped here. */
export const useFieldScreen = (name: string): void => {
  const dispatch = useAppDispatch();
  useFieldFlow();
  useEffect(() => {
    keepAwake(name);
    return () => {
      allowSleep(name);
      dispatch(BleMasterControllerWrapperActions.stopBLEFramework());
      console.info(`${name} cleanup`);
    };
  }, [dispatch, name]);
};
