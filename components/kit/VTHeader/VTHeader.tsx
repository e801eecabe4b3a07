// The app bar of most screens: menu or back button, title, controls at the right, and a subtitle strip.
import type { ReactNode } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Appbar } from 'react-native-paper';
import { isTablet } from '@/components/theme/metrics';
import { HeaderLeftButton } from './HeaderLeftButton';
import { headerStyles } from './headerStyles';
import { useScreenContext } from './useScreenContext';
import { VTHeaderSubtitle, type VTHeaderSubtitleProps } from './VTHeaderSubtitle';

/** What the header uses of a screen's navigation; the drawer's own has both. */
export type HeaderNavigation = { toggleDrawer?: () => void; goBack?: () => void };

export type VTHeaderProps = {
  navTitle: string;
  // Opens the drawer instead of going back.
  isMenu?: boolean;
  navigation?: HeaderNavigation;
  onBackClicked?: () => void;
  isBackDisabled?: boolean;
  // Runs after every press of the left button.
  onLeftBtnPressModifier?: () => void;
  subtitle?: VTHeaderSubtitleProps;
  children?: ReactNode;
  onLayout?: (event: LayoutChangeEvent) => void;
  // Some screens tell that they have tabs; the bar looks the same.
  hasTabs?: boolean;
  testID?: string;
};

const titleOffset = { back: -12, menu: -4, tabletMenu: 36 };

export const VTHeader = (props: VTHeaderProps) => {
  const { navTitle, isMenu = false, navigation, onBackClicked, isBackDisabled = false } = props;
  useScreenContext(navTitle);
  const isTabletMenu = isMenu && isTablet;

  const press = () => {
    if (isMenu) navigation?.toggleDrawer?.();
    else if (!onBackClicked) navigation?.goBack?.();
    else if (!isBackDisabled) onBackClicked();
    props.onLeftBtnPressModifier?.();
  };

  return (
    <>
      <Appbar.Header mode="small" style={headerStyles.bar} onLayout={props.onLayout}>
        {isTabletMenu ? null : (
          <HeaderLeftButton isMenu={isMenu} isDisabledLook={isBackDisabled} onPress={press} testID={props.testID} />
        )}
        <Appbar.Content
          title={navTitle}
          titleStyle={headerStyles.title}
          style={[
            headerStyles.titlePlace,
            { marginStart: titleOffset[isTabletMenu ? 'tabletMenu' : isMenu ? 'menu' : 'back'] },
          ]}
        />
        {props.children}
      </Appbar.Header>
      {props.subtitle ? <VTHeaderSubtitle {...props.subtitle} /> : null}
    </>
  );
};
