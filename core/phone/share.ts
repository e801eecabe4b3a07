/*
 * Records the title and text instead of opening a share sheet.
 */
import { recordPhoneCall } from './records';
import type { Share } from './share.types';

export const shareText: Share['shareText'] = async (title, message) => recordPhoneCall('share', 'text', title, message);
