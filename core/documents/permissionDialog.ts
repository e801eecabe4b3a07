// Tells the user which switch of the phone's settings is off.
import { Platform } from 'react-native';
import { showDialog } from '@/core/feedback/dialogs';
import { openAppSettings } from '@/core/phone/appSettings';

const sentences = {
  camera: 'Please enable camera access permissions in your device settings.',
  photos: 'Please enable photos access permissions in your device settings.',
};

const iosHints = {
  camera: '\nOpen App Settings → Camera',
  photos: '\nOpen App Settings → Photos → Limited Access OR Full Access',
};
const androidHints = {
  camera: '\nOpen App Settings → Permissions → Camera → Allow',
  photos: '\nOpen App Settings → Permissions → Photos and videos → Allow',
};
const androidDownloadHint = `${androidHints.photos} → Go back → Music and audio → Allow`;

const hintFor = (permission: 'camera' | 'photos', use: 'picker' | 'download'): string => {
  if (Platform.OS === 'ios') return iosHints[permission];
  return use === 'download' ? androidDownloadHint : androidHints[permission];
};

export const showPermissionDialog = (
  id: string,
  permission: 'camera' | 'photos',
  use: 'picker' | 'download',
  onDismiss?: () => void,
) =>
  showDialog({
    id,
    onDismiss,
    isDismissible: true,
    title: 'Permission Required',
    message: `${sentences[permission]}\n${hintFor(permission, use)}.`,
    buttons: [
      { text: 'Open App Settings', onPress: () => void openAppSettings() },
      { text: 'Cancel', onPress: () => undefined },
    ],
  });
