// A pop-up menu on whatever opens it. Its owner holds whether it is open.
import { type ReactNode, useCallback, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Menu } from 'react-native-paper';
import { useBackKeyOfCover } from '@/components/hooks/useBackKey';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useUpdateKeyWhenOutOfFocus } from '@/components/hooks/useUpdateKeyWhenOutOfFocus';
import { useSecondPressIgnored } from '@/components/kit/VTModal/secondPress';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { MenuDots } from './MenuDots';
import { MenuItem, type VTMenuItem } from './MenuItem';

export type { VTMenuItem } from './MenuItem';

export type VTMenuProps = {
  visible: boolean;
  onDismiss: () => void;
  items: readonly VTMenuItem[];
  // What the menu is about, where rows look alike.
  title?: string;
  // The three-dot button when absent.
  triggerComponent?: ReactNode;
  showMenu?: () => void;
  menuStyleModifier?: StyleProp<ViewStyle>;
  // Downward and away from the start side.
  offset?: { x: number; y: number };
  dense?: boolean;
  testID?: string;
};

type OpenedMenuProps = Omit<VTMenuProps, 'triggerComponent' | 'showMenu' | 'menuStyleModifier'> & {
  trigger: ReactNode;
};

/**
 * A menu that was opened at least once. When its screen is left, it becomes a plain trigger again. Only opened menus
 * listen for that, since lists have a menu in every row.
 */
const OpenedMenu = ({ trigger, visible, onDismiss: dismiss, items, title, offset, dense, testID }: OpenedMenuProps) => {
  // Always the same function: with a new one the library stops listening for Escape while the menu is open.
  const latest = useLatestRef(dismiss);
  const onDismiss = useCallback(() => latest.current(), [latest]);
  const timesLeft = useUpdateKeyWhenOutOfFocus();
  // The library closes the menu too, but lets the screen below hear the key as well.
  useBackKeyOfCover(visible, onDismiss);
  useSecondPressIgnored(visible);
  if (timesLeft > 0 && !visible) return <View collapsable={false}>{trigger}</View>;
  return (
    <Menu
      key={timesLeft}
      visible={visible}
      onDismiss={onDismiss}
      anchor={trigger}
      contentStyle={styles.content}
      style={offset && { marginTop: offset.y, marginStart: offset.x }}
    >
      {title ? (
        <VTText fontWeight="semiBold" numberOfLines={2} style={styles.title}>
          {title}
        </VTText>
      ) : null}
      {items.map((item, place) => (
        <MenuItem
          key={item.title}
          item={item}
          isFirst={place === 0}
          onDismiss={onDismiss}
          dense={dense}
          testID={testID}
        />
      ))}
    </Menu>
  );
};

export const VTMenu = ({ triggerComponent, showMenu, menuStyleModifier, ...menu }: VTMenuProps) => {
  const { visible, testID } = menu;
  // The library's menu is made only when it is first opened: made closed, it takes the focus, and in a list every row
  // would do so. Each opening makes a new one, because a menu that is opened again while it fades out would never show.
  const [shown, setShown] = useState({ visible, openings: visible ? 1 : 0 });
  if (visible !== shown.visible) setShown({ visible, openings: shown.openings + (visible ? 1 : 0) });

  const trigger = triggerComponent ?? (
    <MenuDots onPress={() => showMenu?.()} style={menuStyleModifier} testID={testID} />
  );
  if (shown.openings === 0) return <View collapsable={false}>{trigger}</View>;
  return <OpenedMenu key={shown.openings} {...menu} trigger={trigger} />;
};

const styles = StyleSheet.create({
  content: { backgroundColor: Colors.background },
  title: { maxWidth: 240, paddingHorizontal: 16, paddingVertical: 8 },
});
