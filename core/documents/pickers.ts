// Lets the user pick a photo or a document. A failure ends in a dialog or a toast, never at the caller,
// who gets nothing then, as after a cancel.
import { Platform } from 'react-native';
import type { Dispatch } from 'redux';
import { DIALOG_IMAGE_PICKER_PERMISSION_ERROR } from '@/core/feedback/dialogIds';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { pickDocument, pickFromCamera, pickFromGallery, type Picked, type PickedImage } from '@/core/phone/pickers';
import { formattedErrorMessage, genericError } from '../utils/errors';
import { decodeText } from '../utils/urls';
import { unnamedPdf } from './pdfFiles';
import { showPermissionDialog } from './permissionDialog';

interface ImagePicker {
  name: string;
  pick: () => Promise<Picked<PickedImage>>;
  permission: 'camera' | 'photos';
  cancelled: string;
  activity: string;
}

const pickImage = async (picker: ImagePicker, dispatch: Dispatch): Promise<PickedImage | undefined> => {
  try {
    const answer = await picker.pick();
    if (answer.kind === 'picked') return answer.item;
    if (answer.kind === 'refused')
      dispatch(showPermissionDialog(DIALOG_IMAGE_PICKER_PERMISSION_ERROR, picker.permission, 'picker'));
    else console.debug(picker.cancelled);
  } catch (error) {
    VTBugsnag.notify(`Error in ${picker.name}`, error);
    dispatch(
      toast({
        title: 'Error',
        message: formattedErrorMessage(describeError(error).message, 'something went wrong', picker.activity),
        kind: 'error',
      }),
    );
  }
  return undefined;
};

export const openCameraImagePicker = (dispatch: Dispatch): Promise<PickedImage | undefined> =>
  pickImage(
    {
      name: 'openCameraImagePicker',
      pick: pickFromCamera,
      permission: 'camera',
      cancelled: 'Camera picker cancelled by the user',
      activity: 'opening camera image picker',
    },
    dispatch,
  );

export const openImageCropPicker = (dispatch: Dispatch): Promise<PickedImage | undefined> =>
  pickImage(
    {
      name: 'openImageCropPicker',
      pick: pickFromGallery,
      permission: 'photos',
      cancelled: 'Image picker cancelled by the user',
      activity: 'opening gallery picker',
    },
    dispatch,
  );

export interface PickedPDF {
  uri: string;
  name: string;
}

/** iOS gives both in the form of an address. */
const decoded = (text: string): string => (Platform.OS === 'ios' ? decodeText(text) : text);

export async function openPDFPicker(dispatch: Dispatch): Promise<PickedPDF | undefined> {
  try {
    const answer = await pickDocument(['application/pdf']);
    if (answer.kind === 'picked')
      return { uri: decoded(answer.item.uri), name: decoded(answer.item.name ?? unnamedPdf) };
    console.debug('PDF picker cancelled by the user');
  } catch (error) {
    VTBugsnag.notify('Error in openPDFPicker', error);
    dispatch(
      toast({ title: 'Error', message: genericError('unknown error', 'opening document picker'), kind: 'error' }),
    );
  }
  return undefined;
}
