// Opens the camera or the photo library, one at a time, and says what went wrong.
import { useRef } from 'react';
import { Platform } from 'react-native';
import { showToast } from '@/core/feedback/toasts';
import { waitms } from '@/core/http';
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

/** iOS shows only one layer at a time: the dialog goes first, and comes back last. */
const betweenLayers = () => waitms(Platform.OS === 'ios' ? 50 : 0);

const problems = {
  unavailable: 'Camera not available',
  refused: 'Permission not granted',
  failed: 'Unknown error occurred',
};

const pick = async (source: Source): Promise<TakenPhoto | { kind: 'failed' }> => {
  try {
    return await pickPhoto(source);
  } catch (error) {
    VTBugsnag.notify(`The ${source} gave no picture`, error);
    return { kind: 'failed' };
  }
};

export const usePhotoPicker = (
  setDialogVisible: (isVisible: boolean) => void,
  onPicked: (uri: string) => void,
  mustComeBack: boolean,
) => {
  const dispatch = useAppDispatch();
  const open = useRef(new Set<Source>());

  const launch = async (source: Source) => {
    if (open.current.has(source)) return console.warn(`The ${source} is open already`);
    open.current.add(source);
    if (Platform.OS === 'ios') setDialogVisible(false);
    await betweenLayers();
    const answer = await pick(source);
    open.current.delete(source);
    await betweenLayers();
    if (answer.kind === 'picked') return onPicked(await files.viewUri(answer.item.path));
    if (answer.kind !== 'cancelled') dispatch(showToast('', problems[answer.kind], 'error'));
    if (mustComeBack) setDialogVisible(true);
    return undefined;
  };

  /** iOS asks by itself when the camera opens. */
  const takePicture = async () => {
    try {
      const isGranted = Platform.OS === 'ios' || (await askPermission('camera', rationale)) === 'granted';
      if (isGranted) await launch('camera');
      else dispatch(showToast('Permission error', 'Camera Permission Denied', 'error'));
    } catch (error) {
      console.warn('The camera permission could not be asked for:', describeError(error));
    }
  };
  return { takePicture, choosePicture: () => launch('library') };
};
