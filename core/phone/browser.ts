/*
 * Records the address, then opens it in a new tab, which `noopener` denies a handle on this page.
 */
import type { InAppBrowser } from './browser.types';
import { recordPhoneCall } from './records';

export const openInAppWebBrowser: InAppBrowser['openInAppWebBrowser'] = async url => {
  recordPhoneCall('browser', 'open', url);
  window.open(url, '_blank', 'noopener');
};
