import { type NavigationState, StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { leaveUnasked } from './useAskedLeave';
import { useLatestRef } from './useLatestRef';
import { usePreviousState } from './usePreviousState';

interface OpenScreen {
  navigation: {
    dispatch: (action: ReturnType<typeof StackActions.pop> & { source: string; target: string }) => void;
    getState: () => Pick<NavigationState, 'key'>;
  };
  route: { key: string; params?: object };
}

/** Takes only this screen away: a link may have put the place that it leads to above it. */
export const closeScreen = ({ navigation, route }: OpenScreen): void =>
  leaveUnasked(() =>
    navigation.dispatch({ ...StackActions.pop(), source: route.key, target: navigation.getState().key }),
  );

/**
 * Closes a screen when the organisation changes, since what it shows belongs to the former one. It stays when the link
 * that changed the organisation has given it something new to show.
 *
 * On phones the screens below sleep, so each screen that can lie above another needs this for itself.
 */
export const useLeaveWithOrganisation = (screen: OpenScreen): void => {
  const { params } = screen.route;
  const { slug } = useSlugContext();
  const former = usePreviousState({ slug, params });
  const hasChanged = Boolean(former?.slug && slug && former.slug !== slug && former.params === params);
  const leave = useLatestRef(() => closeScreen(screen));
  useEffect(() => {
    if (hasChanged) leave.current();
  }, [hasChanged, leave]);
};
