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
const emit = (name: string, payload?: boolean) => act(() => nativeEventEmitter.emit(name, payload));

it('covers the app while offline, until a field flow is chosen, and again when that flow ends', () => {
  const { result } = renderHook(useNoInternetOverlay);
  const isShown = () => result.current.isShown;
  expect(isShown()).toBe(false);
  network(false);
  expect(isShown()).toBe(true);
  act(() => result.current.setIsInternetViewHidden(true));
  expect(isShown()).toBe(false);
  emit(eventDisableOfflineModeOverlay, true);
  emit(eventHideNoInternetOverlay);
  expect(isShown()).toBe(false);
  emit(eventDisableOfflineModeOverlay);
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
