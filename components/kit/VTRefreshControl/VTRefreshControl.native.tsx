import { RefreshControl, type RefreshControlProps } from 'react-native';
import { Colors } from '@/components/theme/Colors';

export type VTRefreshControlProps = RefreshControlProps;

export const VTRefreshControl = (props: VTRefreshControlProps) => (
  <RefreshControl colors={[Colors.primary, Colors.secondary]} tintColor={Colors.primary} {...props} />
);
