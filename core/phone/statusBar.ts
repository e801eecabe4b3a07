import { recordPhoneCall } from './records';
import type { SystemBars } from './statusBar.types';

export type { StatusBarLook } from './statusBar.types';

export const setStatusBar: SystemBars['setStatusBar'] = look => recordPhoneCall('statusBar', 'set', look);

export const setNavigationBarColour: SystemBars['setNavigationBarColour'] = colour =>
  recordPhoneCall('navigationBar', 'colour', colour);

export const setSystemBarsHidden: SystemBars['setSystemBarsHidden'] = hidden =>
  recordPhoneCall('systemBars', 'hidden', hidden);
