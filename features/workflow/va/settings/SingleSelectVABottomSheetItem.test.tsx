/*
 * Checks that a choice is recognised by its content: the store and the item hold two separate
 * records with the same dpid and name, so a comparison by reference would leave the radio button
 * unchecked.
 */
import { screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { VAMasterControllerActions } from '../controller/actions';
import { SingleSelectVABottomSheetItem } from './SingleSelectVABottomSheetItem';

it('marks the chosen datapoint also after the list was read again', () => {
  renderInApp(
    <SingleSelectVABottomSheetItem
      settingKey="selectedOrbitPlotDP"
      settingItem={{ dpid: 9, name: '1X' }}
      displayValueKey="name"
    />,
    { before: [VAMasterControllerActions.modifyVASetting('selectedOrbitPlotDP', { dpid: 9, name: '1X' })] },
  );
  expect(screen.getByRole('radio')).toBeChecked();
});
