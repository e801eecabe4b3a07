/*
 * Runs the hook in an empty screen and draws two sensors one after the other. The first must leave
 * the event chart's choice of series alone, the second must clear it.
 */
import { act } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { VAMasterControllerActions as Controller } from '../controller/actions';
import type { VASensorListEntry } from '../types';
import { useForgottenLegends } from './useForgottenLegends';

const sensor = (deviceID: number): VASensorListEntry => ({
  deviceID,
  deviceName: 'Pump',
  name: 'Axial',
  dpids: [],
  isSelected: true,
});

it("keeps a link's choice of series for its sensors, and forgets it with others", () => {
  const forget = jest.fn();
  const Screen = () => {
    useForgottenLegends(jest.fn(), forget);
    return null;
  };
  const { dispatch } = renderInApp(<Screen />);
  const draw = (deviceID: number) =>
    act(() => {
      // Choosing is not enough: the hook watches the applied settings, so each drawing takes both
      // actions.
      dispatch(Controller.modifyVASetting('selectedSensors', [sensor(deviceID)], true));
      dispatch(Controller.vaSettingApplied(['selectedSensors']));
    });
  draw(1);
  expect(forget).not.toHaveBeenCalled();
  draw(2);
  expect(forget).toHaveBeenCalled();
});
