/*
 * Drives the banner through the sliding window event and checks its `visible` prop over repeated
 * dismissals and a second mount.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { VTBanner, type VTBannerProps } from '@/components/kit/VTBanner/VTBanner';
import { DomainType } from '@/core/config/enums';
import { eventSlidingWindowConfig, nativeEventEmitter } from '@/core/config/events';
import { renderInApp } from '@/test/render';
import { VAMasterControllerActions } from '../controller/actions';
import { FullScreenModeBannerHandler } from './FullScreenModeBannerHandler';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

/**
 * The async `act` lets pending promises, such as the read of the stored count, settle before the
 * next check.
 */
const slide = (isEnabled: boolean) =>
  act(async () => {
    nativeEventEmitter.emit(eventSlidingWindowConfig, { isEnabled, count: 5 });
  });

/**
 * The time domain is needed because a sliding window makes the chart dense only there.
 */
const before = [VAMasterControllerActions.modifyVASetting('selectedDomain', DomainType.TIME)];
const draw = () => renderInApp(<FullScreenModeBannerHandler rotate={jest.fn()} />, { before });
// A hidden banner slides away but stays drawn: only its own switch tells.
const isShown = () => (screen.UNSAFE_getByType(VTBanner).props as VTBannerProps).visible;

it('advises again with each new sliding window, until it was dismissed three times, also in earlier visits', async () => {
  const { unmount } = draw();
  // Switching the window off changes the charts and so clears the dismissal. The first three
  // rounds bring the count to 3, and the fourth stays hidden.
  for (const isAdvised of [true, true, true, false]) {
    await slide(true);
    expect(isShown()).toBe(isAdvised);
    fireEvent.press(screen.getByText('Dismiss'));
    expect(isShown()).toBe(false);
    await slide(false);
  }
  // A new mount starts counting from 0 in memory, so only the stored count can keep the banner
  // hidden here.
  unmount();
  draw();
  await slide(true);
  expect(isShown()).toBe(false);
});
