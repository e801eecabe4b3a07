// Opens the camera or the photo library, one at a time, and says what went wrong.
import { useRef } from 'react';
import { Platform } from 'react-native';
import { whatToDo } from '@/core/documents/fullPhone';
import { showPermissionDialog } from '@/core/documents/permissionDialog';
import { DIALOG_IMAGE_PICKER_PERMISSION_ERROR } from '@/core/feedback/dialogIds';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { files } from '@/core/phone/files';
import { askPermission } from '@/core/phone/permissions';
import { pickPhoto } from '@/core/phone/pickers';
import type { TakenPhoto } from '@/core/phone/pickers.types';
import { useAppDispatch } from '@/core/store';

type Source = 'camera' | 'library';

const rationale = {
  title: 'App Camera Permission',
  message: 'App needs access to your camera ',
  buttonNeutral: 'Ask Me Later',
  buttonNegative: 'Cancel',
  buttonPositive: 'OK',
};

const isOpenAlready = {
  camera: 'Prevented new camera launch as camera launch is already in progress',
  library: 'Prevented new gallery launch as gallery launch is already in progress',
};

/**
 * Functions rather than texts, so that the advice is worked out when the failure happens and not
 * when the module loads. The keys are the kinds of answer that are left once picked, refused and
 * cancelled are dealt with.
 */
const problems = {
  unavailable: () => 'Camera not available',
  failed: () => `The photo could not be kept. ${whatToDo('Please try again, or choose another one.')}`,
};

/**
 * The library is a source, but the right it needs is called photos.
 */
const rights = { camera: 'camera', library: 'photos' } as const;

type Answer = TakenPhoto | { kind: 'failed' };

const pick = async (source: Source): Promise<Answer> => {
  try {
    // Without the await, a rejected promise would leave the function before the catch could see
    // it.
    return await pickPhoto(source);
  } catch (error) {
    VTBugsnag.notify(`The ${source} gave no picture`, error);
    return { kind: 'failed' };
  }
};

/**
 * Both launchers end in the same handling of the answer. With mustComeBack the dialog is shown
 * again whenever no photo came of it; otherwise it stays as it is.
 */
export const usePhotoPicker = (
  setDialogVisible: (isVisible: boolean) => void,
  onPicked: (uri: string) => void,
  mustComeBack: boolean,
  setIsPicking: (isPicking: boolean) => void,
) => {
  const dispatch = useAppDispatch();
  // A ref changes at once and without a render, so a quick second tap already finds the source
  // taken. Camera and library are held separately.
  const open = useRef(new Set<Source>());

  const handleImageResponse = async (answer: Answer, source: Source) => {
    if (answer.kind === 'picked') return onPicked(await files.viewUri(answer.item.path));
    const comeBack = () => mustComeBack && setDialogVisible(true);
    // iPhones ask once, also for choosing a photo. After a refusal only their settings help.
    if (answer.kind === 'refused')
      return dispatch(showPermissionDialog(DIALOG_IMAGE_PICKER_PERMISSION_ERROR, rights[source], 'picker', comeBack));
    // A cancelled choice is no problem to report, but it still brings the dialog back.
    if (answer.kind !== 'cancelled') dispatch(toast({ title: '', message: problems[answer.kind](), kind: 'error' }));
    return comeBack();
  };

  const launch = async (source: Source) => {
    if (open.current.has(source)) return console.warn(isOpenAlready[source]);
    open.current.add(source);
    // Only iPhones hide the dialog before the picker opens, and comeBack is what shows it again.
    if (Platform.OS === 'ios') setDialogVisible(false);
    setIsPicking(true);
    const answer = await pick(source);
    // Freed before the answer is handled, so the user can try again from the dialog that comes
    // back. Since pick turns errors into an answer, this line is reached after a failure, too.
    open.current.delete(source);
    // Picking counts as over only when the photo has been handed on, or when that failed.
    return handleImageResponse(answer, source).finally(() => setIsPicking(false));
  };
  const cameraLaunch = () => launch('camera');
  const imageGalleryLaunch = () => launch('library');

  /** iOS asks by itself when the camera opens. */
  const requestCameraPermission = async () => {
    try {
      // Taken as granted on iPhones so that the camera opens and asks. A refusal then comes back
      // as the picker's answer.
      const answer = Platform.OS === 'ios' ? 'granted' : await askPermission('camera', rationale);
      if (answer === 'granted') await cameraLaunch();
      // Android asks no third time: only its settings help then.
      else if (answer === 'blocked')
        dispatch(showPermissionDialog(DIALOG_IMAGE_PICKER_PERMISSION_ERROR, 'camera', 'picker'));
      else dispatch(toast({ title: 'Permission error', message: 'Camera Permission Denied', kind: 'error' }));
    } catch (error) {
      console.warn('The camera permission could not be asked for:', describeError(error));
    }
  };
  return { requestCameraPermission, imageGalleryLaunch };
};
