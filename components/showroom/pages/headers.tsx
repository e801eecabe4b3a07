import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { AppBarRightIconButton } from '@/components/kit/AppBarRightButton/AppBarRightIconButton';
import { type BatteryLevel, BatteryLevelIcon } from '@/components/kit/BatteryLevelIcon/BatteryLevelIcon';
import { VTAppBarButton } from '@/components/kit/VTAppBarButton/VTAppBarButton';
import { VTDialogHeader } from '@/components/kit/VTDateTime/VTDialogHeader';
import { VTDialogTitleStrip } from '@/components/kit/VTHeader/VTDialogTitleStrip';
import { VTFragmentHeader } from '@/components/kit/VTHeader/VTFragmentHeader';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTLogo } from '@/components/kit/VTLogo/VTLogo';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Sample } from '@/components/showroom/Sample';
import { Colors } from '@/components/theme/Colors';

const ignore = () => undefined;
const levels: BatteryLevel[] = ['empty', 1, 2, 3, 4, 5, 'full'];

export const HeadersPage = () => (
  <>
    <Sample title="Menu, with a subtitle">
      <VTView>
        <VTHeader
          navTitle="Assets"
          isMenu
          navigation={{ toggleDrawer: ignore }}
          subtitle={{ text: 'Hall 1 > Line 2 > Pump station north' }}
          testID="SHOWROOM/MENU"
        >
          <AppBarRightButton text="Clear All" isDotBadgeVisible testID="SHOWROOM/CLEAR_ALL" />
        </VTHeader>
      </VTView>
    </Sample>
    <Sample title="Back, with buttons">
      <VTHeader navTitle="Sensor 12" onBackClicked={ignore} testID="SHOWROOM/BACK">
        <AppBarRightIconButton
          source={pictures.deviceSettings}
          toolTipText="Settings"
          imageStyleModifier={styles.light}
          isDotBadgeVisible
        />
        <AppBarRightButton text="Sensor" withExpandCollapseArrow expandCollapseArrowState="collapsed" />
      </VTHeader>
      <VTHeader navTitle="Going back is off" onBackClicked={ignore} isBackDisabled>
        <AppBarRightButton text="Next" disabled isDotBadgeVisible />
      </VTHeader>
    </Sample>
    <Sample title="Modal screens and side panels">
      <VTFragmentHeader
        navTitle="Confirm Edit"
        onBackPress={ignore}
        customRightComponent={<VTAppBarButton text="LIVE" />}
      />
      <VTFragmentHeader
        navTitle="Settings"
        mode="center-aligned"
        customLeftComponent={<VTView style={styles.spacer} />}
      />
    </Sample>
    <Sample title="Dialog titles">
      <VTDialogTitleStrip dialogTitle="Create Group" />
      <VTDialogHeader dialogTitle="Reason" rightComponent={<VTText color={Colors.success}>Fixed</VTText>} />
    </Sample>
    <Sample title="Logo">
      <VTView style={styles.logo}>
        <VTLogo />
      </VTView>
    </Sample>
    <Sample title="Battery, from empty to full" isRow>
      {levels.map(level => (
        <BatteryLevelIcon key={level} batteryLevel={level} />
      ))}
    </Sample>
  </>
);

const styles = StyleSheet.create({
  light: { tintColor: Colors.secondaryText },
  spacer: { width: 48 },
  logo: { overflow: 'hidden' },
});
