/*
 * Only records the request and opens nothing.
 */
import type { AppSettings } from './appSettings.types';
import { recordPhoneCall } from './records';

export const openAppSettings: AppSettings['openAppSettings'] = async () => recordPhoneCall('appSettings', 'open');
