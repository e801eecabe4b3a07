// A plainer app bar for modal screens and side panels, whose caller says what back means.
import type { ReactNode } from 'react';
import { Appbar } from 'react-native-paper';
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

export const VTFragmentHeader = ({
  navTitle,
  onBackPress,
  customLeftComponent,
  customRightComponent,
  mode = 'small',
  testID,
}: VTFragmentHeaderProps) => {
  useScreenContext(navTitle);
  return (
    <Appbar.Header mode={mode} style={headerStyles.bar}>
      {customLeftComponent ?? <HeaderLeftButton onPress={() => onBackPress?.()} testID={testID} />}
      <Appbar.Content
        title={navTitle}
        titleStyle={headerStyles.title}
        style={[headerStyles.titlePlace, { marginStart: customLeftComponent ? 0 : -12 }]}
      />
      {customRightComponent}
    </Appbar.Header>
  );
};
