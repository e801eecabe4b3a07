// Services that run for as long as somebody is signed in. They draw nothing.
import { WebsocketConnectionHandler } from '@/app/messages/WebsocketConnectionHandler';
import { PushNotifiationHandler } from '@/app/messages/push/PushNotifiationHandler';
import { FCMTokenHandler } from '@/core/channels/pushToken/FCMTokenHandler';
import { logoutRef } from '@/core/identity/logoutRef';
import { LogoutHandler } from '@/features/auth/views';
import { PostAuthUniversalLinkingURLHandler } from '@/app/links/PostAuthUniversalLinkingURLHandler';
import { OfflineDataUploadHandler } from '@/features/device/field-capture/views';

export const DrawerHandlers = () => (
  <>
    <FCMTokenHandler />
    <PushNotifiationHandler />
    <PostAuthUniversalLinkingURLHandler />
    <OfflineDataUploadHandler />
    <WebsocketConnectionHandler />
    <LogoutHandler ref={logoutRef} />
  </>
);
