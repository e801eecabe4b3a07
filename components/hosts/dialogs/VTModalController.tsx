// The app-wide modal: the top dialog, else the spinner of running operations, else nothing.
import { useCallback, useEffect, useLayoutEffect } from 'react';
import { Keyboard, Platform } from 'react-native';
import { DialogOfText } from '@/components/hooks/useUnsavedText';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { useSecondPressIgnored } from '@/components/kit/VTModal/secondPress';
import { VTProgressBar } from '@/components/kit/VTProgressBar/VTProgressBar';
import { dismissDialog, type DialogRecord } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useClosing } from './useClosing';
import { useModalSpinner } from './useModalSpinner';
import { VTDialog } from './VTDialog';
import { DialogCard, SpinnerFrame, VTModalFrame } from './VTModalFrame';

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

/** The keyboard of a covered field would lie over the next dialog. Browsers take it away by themselves. */
const useKeyboardOfCoveredClosed = (dialogId: string | undefined, isOverAnother: boolean) =>
  useLayoutEffect(() => {
    if (isOverAnother && Platform.OS !== 'web') Keyboard.dismiss();
  }, [dialogId, isOverAnother]);

export const VTModalController = () => {
  const dispatch = useAppDispatch();
  const dialogs = useAppSelector(state => state.framework.dialog);
  const dialog = dialogs.at(-1);
  const isSpinnerShown = useModalSpinner(dialog !== undefined);
  const dismiss = useCallback(
    ({ id, onDismiss }: DialogRecord) => dispatch(dismissDialog({ id, onDismiss })),
    [dispatch],
  );
  const close = useClosing(dialog, dismiss);
  useSecondPressIgnored(dialog?.id);
  useKeyboardOfCoveredClosed(dialog?.id, dialogs.length > 1);
  useOutdatedClosed();
  return (
    <VTModal
      visible={dialog !== undefined || isSpinnerShown}
      onRequestClose={close}
      keepsKeyboard={dialog === undefined}
    >
      <VTModalFrame onBackdropPress={close}>
        {dialogs.map(each => (
          <DialogOfText key={each.id} value={each.id}>
            <DialogCard isCovered={each !== dialog}>
              <VTDialog lastDialog={each} dismissLastDialog={dismiss} />
            </DialogCard>
          </DialogOfText>
        ))}
        {!dialog && isSpinnerShown && (
          <SpinnerFrame>
            <VTProgressBar />
          </SpinnerFrame>
        )}
      </VTModalFrame>
    </VTModal>
  );
};
