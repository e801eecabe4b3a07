import type { Clipboard } from './clipboard.types';
import { recordPhoneCall } from './records';

// Fails where the browser refuses, as it does to pages without focus; the record shows the text all the same.
export const copyText: Clipboard['copyText'] = async text => {
  recordPhoneCall('clipboard', 'copy', text);
  await navigator.clipboard.writeText(text);
};
