// A layer over the whole screen. Its owner draws the backdrop and decides when it closes.
// It is part of the app's own view: a phone's own modals come one at a time, and one that is asked for while
// another still fades never shows, but takes every touch.
import { useId, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { listenToBackKey } from '@/core/phone/backKey';
import { FailureOfLayer } from './FailureOfLayer';
import { putLayer, removeLayer } from './layers';
import { useSecondPressIgnored } from './secondPress';
import type { VTModalProps } from './VTModal.types';

/** Fails in this place of the tree, where the screen's own guard hears of it. */
const useFailure = () => {
  const [, set] = useState<null>(null);
  return (error: unknown) =>
    set(() => {
      throw error;
    });
};

const useBackKeyForItself = (visible: boolean, onRequestClose?: () => void) => {
  const latest = useLatestRef(onRequestClose);
  // Like the layer itself it goes while its screen sleeps.
  useLayoutEffect(() => {
    if (!visible) return;
    return listenToBackKey(() => {
      latest.current?.();
      return true;
    }, 'layer');
  }, [visible, latest]);
};

export const VTModal = ({ visible, onRequestClose, keepsKeyboard = false, children }: VTModalProps) => {
  const id = useId();
  const fail = useFailure();
  useBackKeyForItself(visible, onRequestClose);
  useSecondPressIgnored(visible);
  // Before the contents are drawn: a field among them may open the keyboard again.
  useLayoutEffect(() => {
    if (visible && !keepsKeyboard) Keyboard.dismiss();
  }, [visible, keepsKeyboard]);
  useLayoutEffect(() => {
    if (visible) putLayer(id, <FailureOfLayer onFailure={fail}>{children}</FailureOfLayer>);
    else removeLayer(id);
  });
  useLayoutEffect(() => () => removeLayer(id), [id]);
  return null;
};
