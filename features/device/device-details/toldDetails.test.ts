import { MergedAssetListActions } from '@/features/device/assets/public';
import { deviceDetailsActions } from '@/features/device/records/public';
import type { RootState } from '@/core/store';
import { startWorkflow } from '@/test/workflow';
import { watchToldDetails } from './store';

it('tells the open details of their own sensor only', async () => {
  const state = { features: { devices: { deviceDetails: { settings: { deviceId: '7' } } } } } as RootState;
  const flow = startWorkflow(watchToldDetails, { state });
  const renamed = { id: 7, name: 'Renamed' };
  flow.send(MergedAssetListActions.updateDeviceInAssetList([{ id: 8 }]));
  flow.send(MergedAssetListActions.updateDeviceInAssetList([renamed, { id: 8 }]));
  expect(await flow.actions()).toEqual([deviceDetailsActions.deviceDetailsTold([renamed])]);
});
