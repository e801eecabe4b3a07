/*
 * Gives one band two positions and checks that the row follows the event on the spectrum.
 */
import { act, screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { VAMasterControllerActions as Actions } from '../controller/actions';
import type { VAGroupedNarrowband } from '../types';
import { NarrowbandBottomSheetItem } from './NarrowbandBottomSheetItem';

it('says of a marked band where it lies on the spectrum shown, whichever event that is of', () => {
  // Lies at 33, shown as 33 × 60 = 1980. At event 5 the same band lies at 66, shown as 3960.
  const newest = { name: 'BPFO', fmin: 33, fmax: 37 } as VAGroupedNarrowband;
  const show = (eventID: number) =>
    Actions.modifyVASetting('selectedEvent', { eventID, deviceID: 1, nbDPID: 9, speedHz: 20 });
  const { dispatch } = renderInApp(<NarrowbandBottomSheetItem item={newest} nbSettingKey="selectedMarkNarrowbands" />, {
    before: [Actions.eventBandsReady(5, [{ ...newest, fmin: 66, fmax: 74 }]), show(5)],
  });
  expect(screen.getByText('Min Freq: 3960.00')).toBeOnTheScreen();
  // No bands were loaded for event 6, so the row falls back on its own item.
  act(() => dispatch(show(6)));
  expect(screen.getByText('Min Freq: 1980.00')).toBeOnTheScreen();
});
