/*
 * Checks how long an analysis lives: which links, changes of organisation, failures and steps back
 * start or end its controller, and which screens remain. draw renders the workflow stack and
 * returns helpers that navigate, switch the organisation and dispatch actions. The tests then look
 * at the tree of open screens through seen, at the recorded actions through lastOf, or at the
 * drawn texts. draw dispatches the lists of 'acme' beforehand, so a visit there can start at once.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { VANavigationSource } from '@/core/config/enums';
import { SlugContext } from '@/core/contexts';
import type { StoreAction } from '@/core/reducer';
import { DeviceAndGroupListActions as Lists } from '@/features/device/assets/public';
import { OrgListActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { VAMasterControllerActions as Controller } from '../controller/actions';
import { VARouteParamHandlerActions as Handler } from '../links/actions';
import { WorkflowStackScreen } from '../navigation';
import type { WorkflowRoutes } from '../routes';
import { VASensorListActions as Sensors } from '../sensors/actions';

// The replacement still returns a function, so a caller that stops listening has something to
// call.
jest.mock('@/core/phone/motion', () => ({ listenToDeviceMotion: () => () => undefined }));

/**
 * Empty results are enough: the list status becomes 'SUCCESS' even without devices, and that
 * status is what useVisit waits for.
 */
const devicesOf = (slug: string): StoreAction[] => [
  Lists.getDeviceList(slug),
  Lists.getGroupList(slug),
  Lists.handleGroupListSuccess({ results: [] }),
  Lists.handleDeviceListSuccess({ results: [] }),
];

/** The stack of the analysis by itself; what the workflows would do is told by hand. */
const draw = async () => {
  const navigation = createNavigationContainerRef<WorkflowRoutes>();
  // App puts its state setter here when it renders, which lets a test change the organisation from
  // outside. Until then the function does nothing.
  let switchTo = (_: string) => {};
  const App = () => {
    const [slug, setSlug] = useState('acme');
    switchTo = setSlug;
    return (
      <SlugContext value={{ slug }}>
        <NavigationContainer ref={navigation}>
          <WorkflowStackScreen />
        </NavigationContainer>
      </SlugContext>
    );
  };
  const app = renderInApp(<App />, { before: devicesOf('acme') });
  const tell = (...actions: StoreAction[]) => act(async () => actions.forEach(app.dispatch));
  const open = (target: WorkflowRoutes['VAStackScreen']) =>
    act(async () => navigation.navigate('VAStackScreen', target));
  // The key belongs to the visit itself, not to the inner screen, and tells two otherwise equal
  // links apart.
  const link = (key: number, slug = 'acme') =>
    open({
      key,
      screen: 'VALoadingParamsScreen',
      params: { slug, source: VANavigationSource.DEEP_LINK, vaNavigationParams: {} },
    });
  /** The screens from the first to the one that is seen, those of an analysis in a list of their own. */
  const screens = () =>
    navigation.getRootState()!.routes.map(({ name, state }) => state?.routes.map(route => route.name) ?? name);
  // Without arguments it expects the choice of analyses alone; each argument lists the inner
  // screens of one visit. It has to wait, because screens load on demand and a visit closes itself
  // from an effect.
  const seen = (...analysis: string[][]) =>
    waitFor(() => expect(screens()).toEqual(['WorkflowSelectionScreen', ...analysis]));
  const lastOf = (...types: string[]) => app.dispatched.findLast(({ type }) => types.includes(type));
  return {
    ...app,
    navigation,
    tell,
    open,
    link,
    seen,
    lastOf,
    switchTo: (slug: string) => act(async () => switchTo(slug)),
  };
};

/**
 * The later of these two actions tells whether a controller is at work, so the tests ask lastOf
 * for both types at once.
 */
const starts = 'WORKFLOW/VA/MASTER_CONTROLLER/INIT_VA_MASTER_CONTROLLER';
const ends = Controller.resetVAMasterController.type;

it('a link replaces the analysis that is open, and the one before ends nothing of it', async () => {
  const { link, seen, lastOf } = await draw();
  await link(1);
  await seen(['VALoadingParamsScreen']);
  await link(2);
  await seen(['VALoadingParamsScreen']);
  // When the first visit is cleaned up, served already points to the second, so no reset is
  // dispatched. Otherwise a reset could come after the new start.
  expect(lastOf(starts, ends)?.type).toBe(starts);
});

it('another organisation ends the analysis, and a link to it waits for its sensors', async () => {
  const { link, seen, switchTo, tell, lastOf } = await draw();
  await link(1);
  await seen(['VALoadingParamsScreen']);
  await switchTo('beta');
  await seen();
  await link(2, 'acme');
  await seen(['VALoadingParamsScreen']);
  // The link names 'acme' while 'beta' is current, and the new visit has no home yet, so useVisit
  // neither closes nor starts it. The last action is still the end of the first analysis.
  expect(lastOf(starts, ends)?.type).toBe(ends);
  await switchTo('acme');
  await tell(...devicesOf('acme'));
  expect(lastOf(starts, ends)).toMatchObject({ type: starts, slug: 'acme' });
});

it('a link that asks for nothing leads to the choice of analyses, which opens the next one', async () => {
  const { link, seen, tell, open, lastOf } = await draw();
  await link(1);
  await seen(['VALoadingParamsScreen']);
  await tell(Handler.vaRouteParamHandlingFailure());
  await seen();
  await open({ screen: 'VASelectSensorScreen', params: { analysisType: 'VA' } });
  await seen(['VASelectSensorScreen']);
  expect(lastOf(starts, ends)?.type).toBe(starts);
});

it('a swipe back from other sensors puts the choice back, like the back key', async () => {
  const sensor = (name: string) => ({ deviceID: 61, deviceName: 'Pump', name, dpids: [], isSelected: false });
  const [axial, vertical] = [sensor('Axial'), sensor('Vertical')];
  const { link, seen, tell, open, navigation, state } = await draw();
  await link(1);
  await seen(['VALoadingParamsScreen']);
  await tell(
    Sensors._getSelectSensorListReady([{ deviceID: 61, deviceName: 'Pump', sensorList: [axial, vertical] }]),
    Sensors.toggleMultiSensorsSelect(61, [axial], true),
  );
  await open({ screen: 'VASelectSensorScreen', params: { isChangeSensorSelection: true } });
  // Opening a screen without a new key puts it on top inside the open visit, instead of replacing
  // the visit.
  await seen(['VALoadingParamsScreen', 'VASelectSensorScreen']);
  await screen.findByText('Clear');
  // The choice has to change before the pop, or the final check would pass without anything being
  // put back.
  await tell(Sensors.toggleMultiSensorsSelect(61, [vertical], true));
  await act(async () => navigation.dispatch(StackActions.pop()));
  await seen(['VALoadingParamsScreen']);
  expect(state().features.workflow.va.sensorList.selectedSensors).toEqual([axial]);
});

it('sensors that could not be read are asked for again where they are missing', async () => {
  const { open, tell, lastOf } = await draw();
  await open({ screen: 'VASelectSensorScreen', params: { analysisType: 'VA' } });
  await screen.findByText('Clear');
  await tell(Sensors._getSelectSensorListFailure());
  fireEvent.press(await screen.findByText('Retry'));
  expect(lastOf(Sensors._getSelectSensorList.type)).toMatchObject({ slug: 'acme' });
});

it('who has not chosen an organisation yet is told so, and does not wait for its sensors', async () => {
  const { open, switchTo, tell } = await draw();
  const organisation = (id: number, slug: string) => ({ id, uuid: slug, org_uuid: slug, slug, name: slug });
  await switchTo('');
  await tell(OrgListActions.fetchOrgListSuccess([organisation(1, 'acme'), organisation(2, 'beta')]));
  await open({ screen: 'VASelectSensorScreen', params: { analysisType: 'VA' } });
  await screen.findByText('Select an organization from the menu');
  // queryByText gives null for a text that isn't there, where getByText would throw.
  expect(screen.queryByText('Loading...')).toBeNull();
  // The visit has no home yet and its screen names no organisation, so 'acme' becomes its home and
  // the visit stays open.
  await switchTo('acme');
  await screen.findByText('Select Any 6');
});
