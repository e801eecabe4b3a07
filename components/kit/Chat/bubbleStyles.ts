/*
 * Works out how wide a chat bubble may be from the width of its row, the kind of device, its
 * orientation and the drawer. The hook picks a share of the row, takes off the avatar where there
 * is a column for it, and builds three styles from the one limit.
 */
import type { ViewStyle } from 'react-native';
import { useOrientation } from '@/components/hooks/useOrientation';
import { isTablet } from '@/components/theme/metrics';
import { useIsDrawerShown } from '@/core/drawerState';
import { avatarSize } from './chatSizes';

const phoneShare = 0.92;
const tabletShare = { besideDrawer: { PORTRAIT: 0.85, LANDSCAPE: 0.65 }, alone: { PORTRAIT: 0.75, LANDSCAPE: 0.75 } };

type BubbleStyles = Record<
  'dynamicBaseBubble' | 'dynamicBubbleWithCustomView' | 'dynamicFullScreenBtnTouchable',
  ViewStyle
>;

export const useDynamicBubbleStyles = (hasAvatarColumn: boolean, rowWidth: number): BubbleStyles => {
  const orientation = useOrientation();
  const isDrawerShown = useIsDrawerShown();
  const share = isTablet ? tabletShare[isDrawerShown ? 'besideDrawer' : 'alone'][orientation] : phoneShare;
  // A phone row of 400 with an avatar column gives 400 * 0.92 - 36 = 332. The floor of 0 keeps a
  // very narrow row from giving a negative limit.
  const maxWidth = Math.max(0, rowWidth * share - (hasAvatarColumn ? avatarSize : 0));
  return {
    dynamicBaseBubble: { maxWidth },
    dynamicBubbleWithCustomView: { minWidth: maxWidth - 1 },
    dynamicFullScreenBtnTouchable: { width: maxWidth, alignItems: 'center' },
  };
};
