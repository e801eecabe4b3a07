// Web pages inside the app: a browser outside shows them, and what they post comes back.
import { phone } from './engine';
import { callable } from './callables';
import { fire } from './views/events';
import { on } from './wire';

interface PageEvent {
  tag: number;
  event: 'start' | 'finish' | 'message';
  data?: string;
  /** Android's name for the one who waits for messages of this page. */
  module?: string;
}
interface Messaging {
  onMessage: (event: object) => void;
}
on('page', ({ tag, event, data, module }: PageEvent) => {
  const state = {
    url: 'about:blank',
    loading: event === 'start',
    title: '',
    canGoBack: false,
    canGoForward: false,
    lockIdentifier: 0,
  };
  if (event !== 'message')
    return fire(tag, event === 'start' ? 'topLoadingStart' : 'topLoadingFinish', { ...state, navigationType: 'other' });
  const nativeEvent = { ...state, data, target: tag };
  if (!phone.isAndroid || !module) return fire(tag, 'topMessage', nativeEvent);
  return callable<Messaging>('RNCWebViewMessagingModule')?.onMessage({ nativeEvent, messagingModuleName: module });
});
