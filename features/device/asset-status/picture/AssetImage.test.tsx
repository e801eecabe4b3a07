/*
 * Renders the picture of a machine with fetch and the image size faked, and follows it from the
 * search for its files to the drawn markers. A test first sets up the image store, because draw
 * already starts the search and waits for its outcome. It then plays the server's part with
 * answer, one action at a time, as the view asks for the dashboard first and for the alarms after
 * it. What the view sends is read from the dispatched list, what it shows from the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { VTBugsnag } from '@/core/logging/bugsnag';
import {
  FetchAssetDashboardActions,
  FetchAssetWidgetActions,
} from '@/features/device/asset-status/alarmData/alarmData';
import { SubOrgListActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { DeviceAndGroupListActions as Lists } from '@/features/device/assets/public';
import { sampleDevice, sampleGroup } from '@/test/sampleSite';
import { AssetImage } from './AssetImage';

const sensor = sampleDevice(7, '12.34');
/**
 * Makes the owner's slug plant_1 known, which both the file addresses and the request for the
 * alarms contain.
 */
const ownersRead = SubOrgListActions.fetchSubOrgListSuccess([{ uuid: 'plant', slug: 'plant_1', name: 'Plant 1' }]);
const before = [
  Lists.getGroupList('acme'),
  Lists.handleGroupListSuccess({ results: [sampleGroup(12), sampleGroup(34, '12')] }),
  Lists.handleDeviceListSuccess({ results: [sensor] }),
];

/** The image store: its two files of one machine. */
const store = (files: Record<string, () => Response>) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async address => {
    // Only the end of the address is compared, so the host of the image store doesn't matter here.
    const file = Object.keys(files).find(name => String(address as string).endsWith(`/plant_1/12.34/${name}`));
    // Each file is a function because the body of a Response can be read only once. A file that
    // isn't listed answers 404, which the view takes as not there.
    return file ? files[file]!() : new Response('', { status: 404 });
  });
const settle = () =>
  act(async () => {
    // A timer of 0 fires after the promise callbacks that are already queued, so the faked answers
    // have come through; act then renders what they changed.
    await new Promise(resolve => setTimeout(resolve, 0));
  });

const draw = async ({ slug = 'acme', isSearchBarOpen = false, areOwnersRead = true } = {}) => {
  // With this picture the view is 246 points high: 240 for the picture less its margin, and the strip below it.
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation(((_: string, found: (width: number, height: number) => void) => found(370, 240)) as never);
  const drawn = renderInApp(
    <AssetImage deviceAndGroup={sensor} navigation={{ navigate: () => {} }} isSearchBarOpen={isSearchBarOpen} />,
    {
      slug: { slug: slug || undefined },
      before: areOwnersRead ? [ownersRead, ...before] : before,
    },
  );
  await settle();
  return drawn;
};
const alarmsRead = FetchAssetWidgetActions.fetchAssetWidgetDataSuccess({ data: [] });
/**
 * The alarm widget is deliberately not the first, so it has to be found by its type. Its uuid 'w'
 * turns up again in the request.
 */
const widgets = [{ widget_type: 'OTHER' }, { widget_type: 'ASSET_ALARMS', widget_uuid: 'w' }];
const dashboardRead = FetchAssetDashboardActions.fetchAssetDashboardDataSuccess({ widgets });
/**
 * Dispatches one answer and waits, since the view may send its next request only after rendering
 * that answer.
 */
const answer = async ({ dispatch }: Awaited<ReturnType<typeof draw>>, action: Parameters<typeof dispatch>[0]) => {
  act(() => dispatch(action));
  await settle();
};

// Takes back the spies on fetch, getSize and the error report, so no test sees those of another.
afterEach(() => jest.restoreAllMocks());

test('the picture comes when its alarms and markers are read, each marker at its place', async () => {
  store({
    'image.jpg': () => new Response(''),
    'data.json': () =>
      Response.json({
        markers: [
          { sensor_id: 7, left: 50, top: 25 },
          { sensor_id: 8, left: 1, top: 1 },
        ],
      }),
  });
  const drawn = await draw();
  // Both files are read by now; what the view still waits for is the alarms.
  expect(screen.getByText('Please wait ...')).toBeTruthy();
  await answer(drawn, dashboardRead);
  // The widget's uuid comes from the dashboard, so this request can only follow that answer.
  expect(drawn.dispatched.at(-1)).toEqual(FetchAssetWidgetActions.fetchAssetWidgetData('plant_1', 'w', '12.34'));
  await answer(drawn, alarmsRead);
  // Nothing is laid out in a test, so the width is handed in; the picture is drawn only once it is
  // above 0.
  fireEvent(screen.getByTestId('ASSET_IMAGE'), 'layout', { nativeEvent: { layout: { width: 370 } } });
  const markers = screen.getAllByTestId(/MARKER/);
  // Left is 50 per cent of 370, which is 185, and top 25 per cent of 246, which is 61.5. Sensor 8
  // was never put into the store, so its marker is dropped.
  expect(markers.map(({ props }) => StyleSheet.flatten(props.style))).toMatchObject([{ left: 185, top: 61.5 }]);
});

test('the picture of another screen leaves its alarms to that one', async () => {
  const marker = { sensor_id: 7, left: 50, top: 25 };
  store({ 'image.jpg': () => new Response(''), 'data.json': () => Response.json({ markers: [marker] }) });
  const drawn = await draw();
  await answer(drawn, dashboardRead);
  await answer(drawn, alarmsRead);
  fireEvent(screen.getByTestId('ASSET_IMAGE'), 'layout', { nativeEvent: { layout: { width: 370 } } });

  const ownRequest = FetchAssetWidgetActions.fetchAssetWidgetData('plant_1', 'w', '12.34');
  // Emptied so that the check below sees only what is sent from here on.
  drawn.dispatched.length = 0;
  // Another machine's request, for path '50', takes over the alarm data; the view must then ask
  // for its own again.
  await answer(drawn, FetchAssetWidgetActions.fetchAssetWidgetData('plant_1', 'w', '50'));
  expect(drawn.dispatched.at(-1)).toEqual(ownRequest);

  drawn.dispatched.length = 0;
  await answer(drawn, FetchAssetWidgetActions.resetFetchAssetWidgetData());
  // With both answers gone the view starts over at the dashboard. That one is asked for under the
  // organisation on screen, acme, while the alarms go by the owner's slug, plant_1.
  await answer(drawn, FetchAssetDashboardActions.resetFetchAssetDashboardData());
  expect(drawn.dispatched.at(-1)).toEqual(
    FetchAssetDashboardActions.fetchAssetDashboardData('acme', 'asset_dashboard'),
  );
});

test('a picture whose alarms cannot be read shows its markers all the same', async () => {
  const marker = { sensor_id: 7, left: 50, top: 25 };
  store({ 'image.jpg': () => new Response(''), 'data.json': () => Response.json({ markers: [marker] }) });
  const drawn = await draw();
  // No alarms are answered in this test: the failed dashboard alone has to end the waiting.
  await answer(drawn, FetchAssetDashboardActions.fetchAssetDashboardDataFailure());
  fireEvent(screen.getByTestId('ASSET_IMAGE'), 'layout', { nativeEvent: { layout: { width: 370 } } });
  expect(screen.getAllByTestId(/MARKER/)).toHaveLength(1);
});

test('without a picture it says so, but not between the results of a search', async () => {
  store({});
  await draw();
  expect(screen.getByText('No asset image found')).toBeTruthy();
  // The first view has to go, or its notice would still be found by the query below.
  screen.unmount();
  await draw({ isSearchBarOpen: true });
  // The pattern matches any text of at least one character, so nothing may be written at all.
  expect(screen.queryByText(/./)).toBeNull();
});

test('a marker file that cannot be read is reported, and the picture drawn without markers', async () => {
  const report = jest.spyOn(VTBugsnag, 'notify').mockImplementation(() => {});
  // Valid JSON but without a list of markers: the reading succeeds and the failure comes when the
  // data is applied.
  store({ 'image.jpg': () => new Response(''), 'data.json': () => Response.json({}) });
  const drawn = await draw();
  await answer(drawn, dashboardRead);
  await answer(drawn, alarmsRead);
  expect(report).toHaveBeenCalledWith('Error in apply image data : ', expect.any(Error));
  expect(screen.getByTestId('ASSET_IMAGE')).toBeTruthy();
});

test('a picture that could not be looked for is not said to be missing, and can be asked for again', async () => {
  let isAway = true;
  // The status is worked out at each request, so the same fake answers 503 first and 200 after the
  // retry. Unlike a 404, the 503 leaves open whether there is a picture.
  store({ 'image.jpg': () => new Response('', { status: isAway ? 503 : 200 }) });
  await draw();
  isAway = false;
  fireEvent.press(screen.getByText('Retry'));
  await settle();
  expect(screen.getByText('Please wait ...')).toBeTruthy();
});

test('a machine opened before its owner is known waits for it', async () => {
  store({ 'image.jpg': () => new Response('') });
  // Without the owner's slug there is no address to look under, so the search stays open until the
  // list of owners arrives.
  const drawn = await draw({ areOwnersRead: false });
  expect(screen.getByText('Looking for asset image... ')).toBeTruthy();
  await answer(drawn, ownersRead);
  expect(screen.getByText('Please wait ...')).toBeTruthy();
});

test('a machine whose owner was first not to be found out has its picture once he is known', async () => {
  store({ 'image.jpg': () => new Response('') });
  const drawn = await draw({ areOwnersRead: false });
  // The failed list ends the search without a picture. The later success must start it anew, or
  // the notice would stay for good.
  await answer(drawn, SubOrgListActions.fetchSubOrgListFailure(''));
  expect(screen.getByText('No asset image found')).toBeTruthy();
  await answer(drawn, ownersRead);
  expect(screen.getByText('Please wait ...')).toBeTruthy();
});

test('outside an organisation nothing is asked', async () => {
  const asked = store({});
  const { dispatched } = await draw({ slug: '' });
  expect(screen.getByText('Looking for asset image... ')).toBeTruthy();
  // Neither a file nor an action was asked for; the first list holds the calls of the fetch spy.
  expect([asked.mock.calls, dispatched]).toEqual([[], []]);
});
