// How much of the window a chat takes.
import { Platform, useWindowDimensions, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { deviceHeight, deviceWidth, isTablet } from '@/components/theme/metrics';
import { useIsDrawerShown } from '@/core/drawerState';

type ChatStyles = { parentView: ViewStyle; chatFixedSizeParentView: ViewStyle };

const parentView: ViewStyle = {
  flex: 1,
  backgroundColor: Colors.backgroundSecondary,
  paddingBottom: Platform.OS === 'ios' ? 20 : 0,
};
/**
 * Built once from the device's size, so a phone gets the same object at each render.
 */
const phone: ChatStyles = {
  parentView,
  chatFixedSizeParentView: { flex: 1, maxWidth: deviceWidth, maxHeight: deviceHeight },
};

export const useDynamicStyle = (): ChatStyles => {
  const { width, height } = useWindowDimensions();
  const isDrawerShown = useIsDrawerShown();
  // Stands below both hooks, so that they are called in the same order on each device.
  if (!isTablet) return phone;
  // This limit wins over the width below: a landscape window 1000 wide asks for 900 without the
  // drawer but gets 800. In portrait, both come to 0.9 of the width.
  const most = width * (width > height ? 0.8 : 0.9);
  const size: ViewStyle = { width: isDrawerShown ? '100%' : width * 0.9 };
  return {
    parentView,
    chatFixedSizeParentView: { flex: 1, alignSelf: 'center', maxWidth: most, maxHeight: height, ...size },
  };
};
