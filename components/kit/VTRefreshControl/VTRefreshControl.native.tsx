import { useState } from 'react';
import { Platform, RefreshControl, type RefreshControlProps } from 'react-native';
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

/** iOS moves the list to make room for an indicator that nobody has pulled: what is read quietly shows none there. */
const useOnlyIfPulled = ({ refreshing, onRefresh }: RefreshControlProps) => {
  const [isPulled, setIsPulled] = useState(false);
  const [wasRefreshing, setWasRefreshing] = useState(refreshing);
  if (refreshing !== wasRefreshing) {
    setWasRefreshing(refreshing);
    if (!refreshing) setIsPulled(false);
  }
  if (Platform.OS !== 'ios' || !onRefresh) return null;
  const pull = () => {
    setIsPulled(true);
    void onRefresh();
  };
  return { refreshing: refreshing && isPulled, onRefresh: pull };
};

export const VTRefreshControl = (props: VTRefreshControlProps) => (
  <RefreshControl {...(useIsAppSpinnerTurning() ? unseen : colours)} {...props} {...useOnlyIfPulled(props)} />
);
