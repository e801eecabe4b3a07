// The app-wide modal: the top dialog, else the spinner of running operations, else nothing.
import { useCallback, useEffect, useRef } from 'react';
import { VTModal } from '@/components/core';
import { VTProgressBar } from '@/components/kit/VTProgressBar/VTProgressBar';
import { dismissDialog, type DialogRecord } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useModalSpinner } from './useModalSpinner';
import { VTDialog } from './VTDialog';
import { VTModalFrame } from './VTModalFrame';

const doublePressMs = 300;

/** The second half of a double press on what opened the dialog meets the backdrop: it must not close it at once. */
const useSecondPress = (dialogId: string | undefined) => {
  const shownAt = useRef(0);
  useEffect(() => {
    shownAt.current = Date.now();
  }, [dialogId]);
  return () => Date.now() - shownAt.current < doublePressMs;
};

export const VTModalController = () => {
  const dispatch = useAppDispatch();
  const dialog = useAppSelector(state => state.framework.dialog.at(-1));
  const isSpinnerShown = useModalSpinner(dialog !== undefined);
  const dismiss = useCallback(
    ({ id, onDismiss }: DialogRecord) => dispatch(dismissDialog({ id, onDismiss })),
    [dispatch],
  );
  const close = () => dialog?.isDismissible && dismiss(dialog);
  const isSecondPress = useSecondPress(dialog?.id);
  return (
    <VTModal
      visible={dialog !== undefined || isSpinnerShown}
      onRequestClose={close}
      keepsKeyboard={dialog === undefined}
    >
      <VTModalFrame isCard={dialog !== undefined} onBackdropPress={() => !isSecondPress() && close()}>
        {dialog && <VTDialog lastDialog={dialog} dismissLastDialog={dismiss} />}
        {!dialog && isSpinnerShown && <VTProgressBar />}
      </VTModalFrame>
    </VTModal>
  );
};
