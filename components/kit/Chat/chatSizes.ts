import { isTablet } from '@/components/theme/metrics';

export const avatarSize = 36;
export const avatarGap = 8;
// Lets rows without an avatar reach the list's edge.
export const chatBubbleCompensationHMargin = -16;
// Pictures, first pages and charts inside bubbles.
export const defaultVTChatCustomViewHeight = isTablet ? 400 : 220;
