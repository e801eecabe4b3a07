/*
 * Tests the subscription saga with its reducer, and then the date helpers. Fakes stand in for the
 * broker methods of AuthService and collect the observers, so the test can deliver messages by
 * hand.
 */
import type { TopicObserver } from '@/core/identity/broker';
import { AuthService } from '@/core/identity/AuthService';
import { startWorkflow } from '@/test/workflow';
import { liveDataActions as Actions } from './actions';
import { liveData } from './reducer';
import { watchLiveDataSubscriptionInitSaga } from './saga';
import { currentDate, pairsOf, timedValuesOf } from './useLiveData';

// The spies sit on the shared prototype and would otherwise last into later tests.
afterEach(() => jest.restoreAllMocks());

it('keeps the last message until a cancel closes every subscription', async () => {
  const observers: TopicObserver[] = [];
  const unsubscribe = jest.fn();
  jest.spyOn(AuthService.prototype, 'connectToMQTTBroker').mockReturnValue();
  jest.spyOn(AuthService.prototype, 'getDataFromTopic').mockReturnValue({
    subscribe: observer => {
      observers.push(observer);
      return { unsubscribe };
    },
  });
  const flow = startWorkflow(watchLiveDataSubscriptionInitSaga, { reducer: liveData });
  flow.send(Actions.initialiseDeviceDataSaga('a'));
  flow.send(Actions.initialiseDeviceDataSaga(['b']));
  // Waiting lets the saga subscribe first. Without it the optional calls below could find no
  // observer and silently do nothing.
  await flow.actions();
  // A message without a value must cause no action, so three messages give two successes.
  observers[0]?.next?.({ value: undefined });
  observers[0]?.next?.({ value: 1 });
  observers[1]?.next?.({ value: 2 });
  expect(await flow.actions()).toEqual([Actions.getDeviceDataSuccess(1), Actions.getDeviceDataSuccess(2)]);
  flow.send(Actions.cancelSubscription());
  await flow.actions();
  // Both subscriptions share this one mock, hence two calls.
  expect(unsubscribe).toHaveBeenCalledTimes(2);
  expect(flow.state).toMatchObject({ liveData: 2, isLiveDataSuccess: true, isSubscriptionCancelled: true });
});

it('writes dates of samples and of the day before', () => {
  // Sample times are in microseconds, so milliseconds are multiplied by 1000. Month 10 is
  // November, as months count from 0.
  const samples = [{ dpid: 1, ts: String(new Date(2023, 10, 4, 9, 5, 6).getTime() * 1000), value: 3 }];
  expect(pairsOf(samples)).toEqual([['04-11-2023', 3]]);
  expect(timedValuesOf(samples)).toEqual([{ ts: '2023:11:04 | 09:05:06', value: 3 }]);
  expect(currentDate(true, new Date(2026, 2, 5))).toBe('03/05/2026');
  // False asks for the day before: 1 March 2024 gives 29 February, a leap day.
  expect(currentDate(false, new Date(2024, 2, 1))).toBe('02/29/2024');
});
