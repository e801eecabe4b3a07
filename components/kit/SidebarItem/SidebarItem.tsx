// A row of the sidebar: one place of the app, or one thing to do.
import { memo } from 'react';
import { type ImageSourcePropType, StyleSheet, TouchableOpacity } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { defaultActiveOpacity, defaultIconHeight, itemMarginVertical, menuHeight } from './sidebarMetrics';
import { SidebarRowContent } from './SidebarRowContent';

type SidebarItemProps = {
  menuTitle: string;
  menuIconSource: ImageSourcePropType;
  onPress: (menuTitle: string) => void;
  isActive?: boolean;
  iconHeight?: number;
  testID?: string;
};

const Item = ({
  menuTitle,
  menuIconSource,
  onPress,
  isActive,
  iconHeight = defaultIconHeight,
  testID,
}: SidebarItemProps) => (
  <TouchableOpacity
    activeOpacity={defaultActiveOpacity}
    style={[styles.row, isActive ? styles.active : null]}
    onPress={() => onPress(menuTitle)}
    accessibilityRole="button"
    accessibilityLabel={testID}
    testID={testID}
  >
    <SidebarRowContent menuTitle={menuTitle} menuIconSource={menuIconSource} iconHeight={iconHeight} />
  </TouchableOpacity>
);

/** Each change of the place draws the sidebar again: of its rows only those that look different now. */
export const SidebarItem = memo(Item);

const styles = StyleSheet.create({
  row: {
    height: menuHeight,
    marginVertical: itemMarginVertical,
    paddingEnd: 40,
    flexDirection: 'row',
    alignItems: 'center',
  },
  active: { backgroundColor: Colors.sidebarActiveItem },
});
