// The app-wide modal: the top dialog, else the spinner of running operations, else nothing.
import { useCallback, useEffect } from 'react';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { useSecondPressIgnored } from '@/components/kit/VTModal/secondPress';
import { VTProgressBar } from '@/components/kit/VTProgressBar/VTProgressBar';
import { dismissDialog, type DialogRecord } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useClosing } from './useClosing';
import { useModalSpinner } from './useModalSpinner';
import { VTDialog } from './VTDialog';
import { VTModalFrame } from './VTModalFrame';

/** A question about something that is gone would else be answered for nothing, or for what has taken its place. */
const useOutdatedClosed = () => {
  const dispatch = useAppDispatch();
  const outdatedId = useAppSelector(
    state => state.framework.dialog.find(({ isStillMeant }) => isStillMeant?.(state) === false)?.id,
  );
  useEffect(() => {
    if (outdatedId !== undefined) dispatch(dismissDialog({ id: outdatedId }));
  }, [outdatedId, dispatch]);
};

export const VTModalController = () => {
  const dispatch = useAppDispatch();
  const dialog = useAppSelector(state => state.framework.dialog.at(-1));
  const isSpinnerShown = useModalSpinner(dialog !== undefined);
  const dismiss = useCallback(
    ({ id, onDismiss }: DialogRecord) => dispatch(dismissDialog({ id, onDismiss })),
    [dispatch],
  );
  const close = useClosing(dialog, dismiss);
  useSecondPressIgnored(dialog?.id);
  useOutdatedClosed();
  return (
    <VTModal
      visible={dialog !== undefined || isSpinnerShown}
      onRequestClose={close}
      keepsKeyboard={dialog === undefined}
    >
      <VTModalFrame isCard={dialog !== undefined} onBackdropPress={close}>
        {dialog && <VTDialog lastDialog={dialog} dismissLastDialog={dismiss} />}
        {!dialog && isSpinnerShown && <VTProgressBar />}
      </VTModalFrame>
    </VTModal>
  );
};
