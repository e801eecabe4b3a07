// Services that run for as long as somebody is signed in. They draw nothing.
import { WebsocketConnectionHandler } from '@/app/messages/WebsocketConnectionHandler';
import { PushNotifiationHandler } from '@/app/messages/push/PushNotifiationHandler';
import { FCMTokenHandler } from '@/core/channels/pushToken/FCMTokenHandler';
import { LogoutHandler, logoutRef } from '@/features/auth/public';

export const DrawerHandlers = () => (
  <>
    <FCMTokenHandler />
    <PushNotifiationHandler />
    <WebsocketConnectionHandler />
    <LogoutHandler ref={logoutRef} />
  </>
);
