import { memo, useEffect, useRef } from 'react';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { cameBack, newsMissed } from '@/core/channels/missedNews';
import { WebSocketActions } from '@/core/channels/websocket/actions';
import { eventWebsocketsRestarted, nativeEventEmitter } from '@/core/config/events';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { useReturnsToApp } from './useReturnsToApp';

// The lists of a new organisation are fetched first. What changes after that is asked for once the websockets hear.
const openAfterMs = 5000;

/** Draws nothing: keeps the websockets open for the current organisation while the phone is online and awake. */
export const WebsocketConnectionHandler = memo(() => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const internetStatus = useInternetStatus();
  const returns = useReturnsToApp();
  const lastOnline = useRef<{ slug?: string }>(undefined);

  useEffect(() => {
    if (internetStatus === 'checking') console.info('Checking internet status before websocket reconnect');
    if (internetStatus !== 'online') return;
    const isReturn = lastOnline.current !== undefined && lastOnline.current.slug === slug;
    lastOnline.current = { slug };
    if (!slug) {
      if (isReturn) dispatch(newsMissed());
      return;
    }
    const open = () => void dispatch(WebSocketActions.openAllWebSocket(slug));
    const reopen = () => {
      open();
      dispatch(cameBack(slug));
    };
    // After a sleep most websockets are dead although they still look open.
    if (isReturn) reopen();
    const timer = isReturn ? undefined : setTimeout(open, openAfterMs);
    nativeEventEmitter.addListener(eventWebsocketsRestarted, reopen);
    return () => {
      clearTimeout(timer);
      nativeEventEmitter.removeListener(eventWebsocketsRestarted, reopen);
      dispatch(WebSocketActions.closeAllWebSocket());
    };
  }, [slug, internetStatus, returns, dispatch]);

  return null;
});
