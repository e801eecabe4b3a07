// There is one analysis at a time. It lives while its screen is the one that is seen, in the organisation in which it
// began: whatever takes its place ends it, and it leaves no screen behind that could lead back.
import { CommonActions } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store';
import { selectAssetListStatus, selectCachedDevices } from '@/features/device/assets/public';
import { VAMasterControllerActions } from '../controller/actions';
import type { WorkflowRoutes } from '../routes';
import { sourceOf } from './analysisTypes';

type Visit = NonNullable<WorkflowRoutes['VAStackScreen']>;

/** The organisation that a link names. The app may still be switching to it. */
const linkedSlugOf = (visit: Visit) => (visit.screen === 'VALoadingParamsScreen' ? visit.params.slug : undefined);

/** The visit that the controller works for. An earlier visit that closes late must not end its analysis. */
let served: Visit | undefined;

/** Starts the controller once the organisation's sensors are known, and ends it with the visit. */
const useController = (visit: Visit, close: () => void): void => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { slug } = useSlugContext();
  const listStatus = useAppSelector(selectAssetListStatus);
  const home = useRef<string>(undefined);
  const latestClose = useLatestRef(close);

  useEffect(() => {
    served = visit;
    return () => {
      if (served === visit) dispatch(VAMasterControllerActions.resetVAMasterController());
    };
  }, [dispatch, visit]);

  useEffect(() => {
    if (!slug || visit.isVAMasterControllerAlreadyInited) return;
    if (slug !== (home.current ?? linkedSlugOf(visit) ?? slug)) {
      if (home.current) latestClose.current();
      return;
    }
    home.current = slug;
    // Read the store itself: a change of organisation may have emptied the list since it was drawn.
    const state = store.getState();
    if (served !== visit || selectAssetListStatus(state) !== 'SUCCESS') return;
    const source = sourceOf(visit.analysisType);
    const start = VAMasterControllerActions.initVAMasterController(source, slug, selectCachedDevices(state));
    if (start) dispatch(start);
  }, [dispatch, store, visit, slug, listStatus, latestClose]);
};

export const useVisit = ({ navigation, route }: ScreenProps<'VAStackScreen'>): void => {
  // Keeps the first parameters: opening another screen within the visit replaces them with that screen's own.
  const [visit] = useState<Visit>(() => ({ ...route.params }) as Visit);

  const close = () => {
    const { routes, ...stack } = navigation.getState();
    const others: { name: string }[] = routes.filter(({ key }) => key !== route.key);
    if (others.length === routes.length) return;
    if (others.length === 0) others.push({ name: 'WorkflowSelectionScreen' });
    navigation.dispatch(CommonActions.reset({ ...stack, routes: others, index: others.length - 1 }));
  };
  const latestClose = useLatestRef(close);
  useEffect(() => {
    // While the code of this screen was loading, another screen may have been opened.
    if (!navigation.isFocused()) latestClose.current();
    return navigation.addListener('blur', () => latestClose.current());
  }, [navigation, latestClose]);
  useController(visit, close);
};
