/*
 * Renders the sidebar in a drawer context whose open state the test controls, and follows one
 * changed setting. While the drawer is open the change stays out of the applied settings; closing
 * it brings the change in.
 */
import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { VTRightDrawerContext } from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { renderInApp } from '@/test/render';
import { startVAMasterController, VAMasterControllerActions as Controller } from '../controller/actions';
import { VASource } from '../vaSource';
import { SettingsSidebar } from './SettingsSidebar';

jest.mock('@/core/phone/motion', () => ({ listenToDeviceMotion: () => () => undefined }));

it('gives the charts units that need no new data as soon as it closes', () => {
  let setOpen = (_: boolean) => {};
  const Drawer = () => {
    const [isOpen, set] = useState(true);
    // Hands the setter out of the component, so that the test can close the drawer without a real
    // one.
    setOpen = set;
    return (
      <VTRightDrawerContext value={{ isOpen, open: () => undefined, close: () => undefined }}>
        <SettingsSidebar />
      </VTRightDrawerContext>
    );
  };
  const { dispatch, dispatched, state } = renderInApp(<Drawer />, {
    before: [startVAMasterController({ vaSource: VASource.CLOUD_ONLY })],
  });
  const applied = () => state().features.workflow.va.vaMasterController.appliedSettings;
  act(() => dispatch(Controller.modifyVASetting('valueType', 'RMS')));
  expect(applied().valueType).toBe('Peak');
  act(() => setOpen(false));
  expect(applied().valueType).toBe('RMS');
  // The full apply has to come last, after the action that takes over the settings drawn at once.
  expect(dispatched.at(-1)?.type).toBe(Controller.applyVASettings.type);
});
