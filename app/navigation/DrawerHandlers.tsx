// Services that run for as long as somebody is signed in. They draw nothing.
import { CaptureUploads } from '@/app/captures/CaptureUploads';
import { readLossWarning } from '@/app/captures/lossWarning';
import { PostAuthUniversalLinkingURLHandler } from '@/app/links/PostAuthUniversalLinkingURLHandler';
import { WebsocketConnectionHandler } from '@/app/messages/WebsocketConnectionHandler';
import { PushNotifiationHandler } from '@/app/messages/push/PushNotifiationHandler';
import { FCMTokenHandler } from '@/core/channels/pushToken/FCMTokenHandler';
import { logoutRef } from '@/core/identity/logoutRef';
import { useAppStore } from '@/core/store';
import { LogoutHandler } from '@/features/auth/views';
import { isPhotoUploadInProgress } from '@/features/device/field-capture/public';
import { clearAllOfflineDataTables } from '@/framework/offline/cleanup';

/**
 * All of these start when this component mounts and end when it unmounts. LogoutHandler gets its
 * two tasks as props, and logoutRef lets code outside this tree reach it.
 */
export const DrawerHandlers = () => {
  // The store itself rather than a selector: the upload state is read at the moment the warning is
  // asked for, and changes in the store don't draw this component again.
  const store = useAppStore();
  return (
    <>
      <FCMTokenHandler />
      <PushNotifiationHandler />
      <PostAuthUniversalLinkingURLHandler />
      <CaptureUploads />
      <WebsocketConnectionHandler />
      <LogoutHandler
        ref={logoutRef}
        readLossWarning={() => readLossWarning(isPhotoUploadInProgress(store.getState()))}
        clearWork={clearAllOfflineDataTables}
      />
    </>
  );
};
