import { RefreshControl, type RefreshControlProps } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { useIsAppSpinnerTurning } from '@/core/feedback/appSpinner';

export type VTRefreshControlProps = RefreshControlProps;

const colours = { colors: [Colors.primary, Colors.secondary], tintColor: Colors.primary };
// Made invisible instead of removed: without the control the list would jump.
const unseen = {
  colors: [Colors.transparent],
  tintColor: Colors.transparent,
  progressBackgroundColor: Colors.transparent,
};

export const VTRefreshControl = (props: VTRefreshControlProps) => (
  <RefreshControl {...(useIsAppSpinnerTurning() ? unseen : colours)} {...props} />
);
