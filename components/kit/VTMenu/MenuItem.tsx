import { StyleSheet } from 'react-native';
import { Divider, Menu, type MenuItemProps as KitMenuItemProps } from 'react-native-paper';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { customThemePaper } from '@/components/theme/theme';

export type VTMenuItem = {
  title: string;
  onPress?: () => void;
  // An image, or a function that draws an icon.
  leadingIcon?: KitMenuItemProps['leadingIcon'];
  disabled?: boolean;
  preventAutoCloseOnPress?: boolean;
};

type MenuItemProps = {
  item: VTMenuItem;
  isFirst: boolean;
  onDismiss: () => void;
  dense?: boolean;
  testID?: string;
};

export const MenuItem = ({ item, isFirst, onDismiss, dense, testID = '' }: MenuItemProps) => {
  const id = `${testID}/${item.title}`;
  const press = () => {
    VTHapticFeedback.light();
    if (!item.preventAutoCloseOnPress) onDismiss();
    item.onPress?.();
  };
  return (
    <>
      {isFirst ? null : <Divider />}
      <Menu.Item
        title={item.title}
        leadingIcon={item.leadingIcon}
        disabled={item.disabled}
        dense={dense}
        onPress={press}
        titleStyle={styles.title}
        contentStyle={Boolean(item.leadingIcon) && styles.besideIcon}
        testID={id}
        accessibilityLabel={id}
      />
    </>
  );
};

const styles = StyleSheet.create({
  title: { fontFamily: customThemePaper.fonts.titleMedium.fontFamily },
  // The library's own margin is 5 wider.
  besideIcon: { marginStart: 7 },
});
