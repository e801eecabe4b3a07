// A plainer app bar for modal screens and side panels, whose caller says what back means.
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Appbar } from 'react-native-paper';
import { VTView } from '@/components/kit/VTView/VTView';
import { HeaderLeftButton } from './HeaderLeftButton';
import { headerStyles } from './headerStyles';
import { useScreenContext } from './useScreenContext';

export type VTFragmentHeaderProps = {
  navTitle: string;
  onBackPress?: () => void;
  customLeftComponent?: ReactNode;
  customRightComponent?: ReactNode;
  mode?: 'small' | 'center-aligned';
  testID?: string;
};

export const VTFragmentHeader = ({ navTitle, onBackPress, customLeftComponent, customRightComponent, mode = 'small', testID }: VTFragmentHeaderProps) => {
  useScreenContext(navTitle);
  return (
    <Appbar.Header mode={mode} style={headerStyles.bar}>
      {customLeftComponent ?? (
        <VTView style={styles.back}>
          <HeaderLeftButton onPress={() => onBackPress?.()} testID={testID} />
        </VTView>
      )}
      <Appbar.Content title={navTitle} titleStyle={headerStyles.title} style={[headerStyles.titlePlace, { marginStart: customLeftComponent ? 0 : -12 }]} />
      {customRightComponent}
    </Appbar.Header>
  );
};

const styles = StyleSheet.create({ back: { top: 6 } });
