import { useRef } from 'react';
import type { SheetMethods } from '@/components/component';
import { renderInApp } from '@/test/render';
import { PowertrainActions as Actions } from '../form/actions';
import { PowertrainBottomSheetTypes as Sheets } from './control';
import { useSheetBackKey } from './useSheetBackKey';

const { phoneBack } = globalThis as unknown as { phoneBack: () => boolean };

test('the back key closes a sheet, then the screen, but no sheet without a chosen hour', () => {
  const steps: string[] = [];
  const sheet = { isBottomSheetOpen: true, close: () => steps.push('sheet') };
  const Editor = () => {
    const ref = useRef(sheet as unknown as SheetMethods);
    useSheetBackKey(ref, Sheets.LOGGING_TIME_BATTERY_HR, () => steps.push('screen'));
    return null;
  };
  const { dispatch } = renderInApp(<Editor />);
  dispatch(Actions.updateLoggingTimeBattery('0'));
  phoneBack();
  expect(steps).toEqual([]);
  dispatch(Actions.updateLoggingTimeBattery('7'));
  phoneBack();
  sheet.isBottomSheetOpen = false;
  phoneBack();
  expect(steps).toEqual(['sheet', 'screen']);
});
