import { deviceDetailsActions } from '@/features/device/records/public';
import { selectCurrentPath, MergedAssetListActions } from '@/features/device/assets/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { useListAtSensor } from './useDetails';

const Linked = () => {
  useListAtSensor(true);
  return null;
};

test.each([
  ['in a group', '12.34', '12.34'],
  ['that the service places nowhere', 'None', '7'],
])('behind the details of a linked sensor %s stands a level that exists', (_, path, expected) => {
  const { state } = renderInApp(<Linked />, {
    before: [
      MergedAssetListActions.assetListSetCurrentFQDGPath('7'),
      deviceDetailsActions.fetchDeviceDetails('acme', 1),
      deviceDetailsActions.deviceDetailsSuccess(sampleDevice(1, path)),
    ],
  });
  expect(selectCurrentPath(state())).toBe(expected);
});
