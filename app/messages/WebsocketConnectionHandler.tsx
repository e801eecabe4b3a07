import { memo, useEffect } from 'react';
import { useInternetStatus } from '@/components/hooks';
import { WebSocketActions } from '@/core/channels/websocket/actions';
import { eventWebsocketsRestarted, nativeEventEmitter } from '@/core/config/events';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';

// The lists of a new organisation are fetched first; messages sent before would be in them anyway.
const openAfterMs = 5000;

/** Draws nothing: keeps the websockets open for the current organisation while the phone is online. */
export const WebsocketConnectionHandler = memo(() => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const internetStatus = useInternetStatus();

  useEffect(() => {
    if (!slug) return;
    if (internetStatus === 'checking') console.info('Checking internet status before websocket reconnect');
    if (internetStatus !== 'online') return;
    const open = () => void dispatch(WebSocketActions.openAllWebSocket(slug));
    const timer = setTimeout(() => {
      open();
      nativeEventEmitter.addListener(eventWebsocketsRestarted, open);
    }, openAfterMs);
    return () => {
      clearTimeout(timer);
      nativeEventEmitter.removeListener(eventWebsocketsRestarted, open);
      dispatch(WebSocketActions.closeAllWebSocket());
    };
  }, [slug, internetStatus, dispatch]);

  return null;
});
