import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, waitFor } from '@testing-library/react-native';
import { enableFreeze } from 'react-native-screens';
import type { RootRoutes } from '@/app/navigation/routes';
import { UploadOfflinePhotoActions } from '@/features/device/field-capture/public';
import { OfflineDataUploadHandler as mockSignedInApp } from '@/features/device/field-capture/views';
import { renderInApp } from '@/test/render';
import { signInAs } from '@/test/signInAs';
import { RootStack } from './RootStack';

let mockNetwork: (facts: object) => void;
jest.mock('@/core/phone/reachability', () => ({
  listenToReachability: (listener: typeof mockNetwork) => {
    mockNetwork = listener;
    return () => undefined;
  },
}));
jest.mock('./FeaturesLayout', () => ({ FeaturesLayout: () => mockSignedInApp() }));
jest.mock('@/features/device/live/navigation', () => ({ LiveOscStackNavigator: () => null }));
jest.mock('@/features/workflow/va/navigation', () => ({ WorkflowStackScreen: () => null }));

it('what waits on the phone is sent as soon as it is online, also while an analysis lies over live mode', async () => {
  enableFreeze(true);
  signInAs('ada');
  const app = createNavigationContainerRef<RootRoutes>();
  const { dispatched } = renderInApp(
    <NavigationContainer ref={app}>
      <RootStack />
    </NavigationContainer>,
  );
  const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 1000)));
  await act(async () => app.navigate('LiveOscStackNavigator'));
  await settle();
  await act(async () => app.navigate('GlobalWorkflowStack'));
  await settle();
  expect(dispatched).toEqual([]);
  await act(async () => mockNetwork({ isConnected: true, isInternetReachable: true }));
  await waitFor(() => expect(dispatched).toContainEqual(UploadOfflinePhotoActions.uploadOfflinePhotos()));
});
