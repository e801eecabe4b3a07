import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import type { RootState } from '@/core/store';
import { selectReadWrite } from '../selectors';
import type { ReadWriteWrapperState } from './reducer';

/**
 * Tells every change of the request record. A time-out, the disconnect and the reset that follow it come in one go,
 * and a screen that only draws would never see the time-out.
 */
export const useRequestOutcomes = (onChange: (record: ReadWriteWrapperState) => void): void => {
  const store = useStore<RootState>();
  const latest = useLatestRef(onChange);
  useEffect(() => {
    let last = selectReadWrite(store.getState());
    return store.subscribe(() => {
      const record = selectReadWrite(store.getState());
      if (record === last) return;
      last = record;
      latest.current(record);
    });
  }, [store, latest]);
};
