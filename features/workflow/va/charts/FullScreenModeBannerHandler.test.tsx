import { act, fireEvent, screen } from '@testing-library/react-native';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { DomainType } from '@/core/config/enums';
import { eventSlidingWindowConfig, nativeEventEmitter } from '@/core/config/events';
import { renderInApp } from '@/test/render';
import { VAMasterControllerActions } from '../controller/actions';
import { FullScreenModeBannerHandler } from './FullScreenModeBannerHandler';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const slide = (isEnabled: boolean) =>
  act(async () => {
    nativeEventEmitter.emit(eventSlidingWindowConfig, { isEnabled, count: 5 });
  });

it('advises again with each new sliding window, until it was dismissed three times', async () => {
  // The banner only slides away when it is hidden; each time it comes up the phone is felt.
  const warning = jest.spyOn(VTHapticFeedback, 'warning');
  const before = [VAMasterControllerActions.modifyVASetting('selectedDomain', DomainType.TIME)];
  renderInApp(<FullScreenModeBannerHandler rotate={jest.fn()} />, { before });
  for (const times of [1, 2, 3, 3]) {
    await slide(true);
    expect(warning).toHaveBeenCalledTimes(times);
    fireEvent.press(screen.getByText('Dismiss'));
    await slide(false);
  }
});
