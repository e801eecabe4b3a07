/*
 * Tests the hooks that keep the store on the open sensor: where the asset list stands after a
 * link, and when the record is asked for again. Both run in small components that draw nothing,
 * and the results are read from the store and the dispatched actions.
 */
import { act } from '@testing-library/react-native';
import { newsMissed } from '@/core/channels/missedNews';
import { reloading } from '@/core/reducer';
import { deviceDetailsActions } from '@/features/device/records/public';
import { selectCurrentPath, MergedAssetListActions } from '@/features/device/assets/public';
import { coveredScreen } from '@/test/coveredScreen';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { useDetails, useListAtSensor, useUnreadDetails } from './useDetails';

const Linked = () => {
  useListAtSensor(true);
  return null;
};

test.each([
  ['in a group', '12.34', '12.34'],
  ['that the service places nowhere', 'None', '7'],
])('behind the details of a linked sensor %s stands a level that exists', (_, path, expected) => {
  // The list starts at group 7, so the case with "None" shows that the level is left as it was.
  const { state } = renderInApp(<Linked />, {
    before: [
      MergedAssetListActions.assetListSetCurrentFQDGPath('7'),
      deviceDetailsActions.fetchDeviceDetails('acme', 1),
      deviceDetailsActions.deviceDetailsSuccess(sampleDevice(1, path)),
    ],
  });
  expect(selectCurrentPath(state())).toBe(expected);
});

test('an open sensor is read again, unseen, when the user comes back and when changes were missed', () => {
  const Details = () => {
    useDetails(1);
    useUnreadDetails(1);
    return null;
  };
  const { screen, show } = coveredScreen(<Details />);
  const { dispatch, dispatched } = renderInApp(screen, { slug: { slug: 'acme' } });
  const fetch = deviceDetailsActions.fetchDeviceDetails('acme', 1);
  // Takes all actions out of the list as it reads them, so each call sees only what came since the
  // last one.
  const asked = () => dispatched.splice(0).filter(({ type }) => type === fetch.type);
  expect(asked()).toEqual([fetch]);
  act(() => dispatch(deviceDetailsActions.deviceDetailsSuccess(sampleDevice(1))));
  show(false);
  // Covering the screen asks for nothing; only the return does.
  expect(asked()).toEqual([]);
  show(true);
  // Marked as a reload, unlike the first request, because a record is already there to show
  // meanwhile.
  expect(asked()).toEqual([reloading(fetch)]);
  act(() => dispatch(newsMissed()));
  expect(asked()).toEqual([reloading(fetch)]);
});
