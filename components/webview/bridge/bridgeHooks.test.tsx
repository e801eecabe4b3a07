import { act, renderHook } from '@testing-library/react-native';
import { type BridgeEnvelope, type BridgeState, createAppBridge } from './appBridge';
import { useBridgeEnvelopes, useBridgeField } from './bridgeHooks';

interface State extends BridgeState {
  mail: BridgeEnvelope;
  unit: string;
}

const makeBridge = () =>
  createAppBridge<State>(() => ({ feature: 'orbit_plot', mail: { type: null, data: null }, unit: 'Hz' }));

test('every message of one moment is heard, by the handler of the last drawing', () => {
  const bridge = makeBridge();
  const heard: string[] = [];
  const { rerender, unmount } = renderHook(
    ({ name }: { name: string }) => useBridgeEnvelopes(bridge, 'mail', ({ type }) => heard.push(`${name} ${type}`)),
    { initialProps: { name: 'first' } },
  );
  rerender({ name: 'second' });
  act(() => {
    bridge.setState({ mail: { type: 'a', data: 1 } });
    bridge.setState({ mail: { type: 'a', data: 1 } });
    bridge.setState({ unit: 'CPM' });
  });
  unmount();
  bridge.setState({ mail: { type: 'late', data: null } });
  expect(heard).toEqual(['second a', 'second a']);
});

test('a field is drawn anew when it changes, and only then', () => {
  const bridge = makeBridge();
  let drawings = 0;
  const { result } = renderHook(() => {
    drawings += 1;
    return useBridgeField(bridge, ({ unit }) => unit);
  });
  act(() => bridge.setState({ mail: { type: 'a', data: 1 } }));
  expect(drawings).toBe(1);
  act(() => bridge.setState({ unit: 'CPM' }));
  expect(result.current).toBe('CPM');
});
