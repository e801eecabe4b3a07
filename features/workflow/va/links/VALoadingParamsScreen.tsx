// Shows while a link, an alarm or live mode opens an analysis, until its settings are in place.
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useBackKey } from '@/components/hooks/useBackKey';
import { VANavigationSource } from '@/core/config/enums';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { toTitleCase } from '@/core/utils/text';
import { navBackToWorkflowSelectionScreen } from '../entry/navBackToWorkflowSelectionScreen';
import { getVAMasterControllerState, getVARouteParamHandlerState } from '../selectors';
import { kindOf } from '../vaSource';
import { VARouteParamHandlerActions } from './actions';

const statusLine = (source: VANavigationSource, displayName: string): string => {
  if (source === VANavigationSource.ALARM) return `Loading ${displayName} for the selected alarm`;
  if (source === VANavigationSource.DEVICE_DETAILS) return `Loading ${displayName} for the selected device`;
  if (source === VANavigationSource.LIVE_MODE) return 'Loading live mode vibration analysis';
  return `Loading ${displayName}`;
};

export const VALoadingParamsScreen = ({ navigation, route }: ScreenProps<'VALoadingParamsScreen'>) => {
  const dispatch = useAppDispatch();
  const { status, vaSource } = useAppSelector(getVAMasterControllerState);
  const { status: handling } = useAppSelector(getVARouteParamHandlerState);
  const { params } = route;
  const { source = VANavigationSource.UNKNOWN } = params;
  // One way out for the header's arrow, the back key and a failed handling; the source goes along
  // with each.
  const leave = () => navBackToWorkflowSelectionScreen(dispatch, navigation, source);
  useBackKey(leave);

  // Handling starts once the controller reports SUCCESS and a source is set. Because vaSource
  // isn't a dependency, it has to be in the store by the time the status turns to SUCCESS. The
  // cleanup runs when the status changes or the screen goes away, so leaving early also gives up a
  // handling that still waits for sensors.
  useEffect(() => {
    if (vaSource === null || status !== 'SUCCESS') return;
    dispatch(VARouteParamHandlerActions.startVARouteParamHandling(source, vaSource, params));
    return () => void dispatch(VARouteParamHandlerActions.resetVARouteParamHandling());
    // Once each time the controller becomes ready.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, status]);

  // Replacing takes this screen off the stack, so going back from the charts doesn't land on the
  // spinner again. It also unmounts the screen, which makes the effect above reset the handling. A
  // status other than SUCCESS or ERROR just keeps the spinner turning.
  useEffect(() => {
    if (handling === 'SUCCESS' && vaSource !== null) navigation.replace(kindOf(vaSource).screen);
    else if (handling === 'ERROR') leave();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [handling]);

  // Runs on each render, also while vaSource is still null, so kindOf has to yield a name for null
  // too.
  const { name: displayName } = kindOf(vaSource);
  return (
    <VTSafeAreaView>
      <VTHeader navTitle={toTitleCase(displayName)} onBackClicked={leave} />
      <VTView style={styles.content}>
        <VTSpinner />
        <VTPadder padding={10} />
        <VTText style={styles.line}>{statusLine(source, displayName)}</VTText>
      </VTView>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: '35%', paddingHorizontal: 24 },
  line: { textAlign: 'center' },
});
