import { act, renderHook } from '@testing-library/react-native';
import { eventDisableOfflineModeOverlay, eventHideNoInternetOverlay, nativeEventEmitter } from '@/core/config/events';
import { useNoInternetOverlay } from './useNoInternetOverlay';

let mockTell: (facts: { isConnected: boolean | null; isInternetReachable: boolean | null }) => void;
jest.mock('@/core/phone/reachability', () => ({
  listenToReachability: (listener: typeof mockTell) => {
    mockTell = listener;
    return () => {};
  },
}));

const network = (isOn: boolean | null) => act(() => mockTell({ isConnected: isOn, isInternetReachable: isOn }));
const fieldFlowEnds = () => act(() => nativeEventEmitter.emit(eventHideNoInternetOverlay));
const suppress = (isDisabled: boolean) =>
  act(() => nativeEventEmitter.emit(eventDisableOfflineModeOverlay, isDisabled));

it('covers the app while offline, until a field flow is chosen, and again when that flow ends', () => {
  const { result } = renderHook(useNoInternetOverlay);
  const isShown = () => result.current.isShown;
  expect(isShown()).toBe(false);
  network(false);
  expect(isShown()).toBe(true);
  act(() => result.current.setIsInternetViewHidden(true));
  expect(isShown()).toBe(false);
  suppress(true);
  fieldFlowEnds();
  expect(isShown()).toBe(false);
  suppress(false);
  expect(isShown()).toBe(true);
  network(null);
  expect(isShown()).toBe(false);
});

it('comes back when the network is lost anew, though the user had sent it away', () => {
  const { result } = renderHook(useNoInternetOverlay);
  network(false);
  act(() => result.current.setIsInternetViewHidden(true));
  network(true);
  network(false);
  expect(result.current.isShown).toBe(true);
});
