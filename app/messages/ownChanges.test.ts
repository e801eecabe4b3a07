import { rootReducer } from '@/app/store/rootReducer';
import { WebSocketActions } from '@/core/channels/websocket/actions';
import { DeviceAndGroupListActions, MergedAssetListActions } from '@/features/device/assets/public';
import { OrgSelectActions } from '@/features/organisation/public';
import { startWorkflow } from '@/test/workflow';
import { watchOwnChanges } from './ownChanges';

const { webSocketClosed, webSocketOpened } = WebSocketActions;
const assetEdit = DeviceAndGroupListActions.handleEditGroupSuccess({} as never);
const assetsAnew = [MergedAssetListActions.assetListRefresh('acme')];

const start = () => {
  const state = rootReducer(undefined, OrgSelectActions.switchOrgSuccess({ name: 'Acme', slug: 'acme' }));
  return startWorkflow(watchOwnChanges, { reducer: rootReducer, state });
};

it('reads a list again after a change that no websocket can tell of', async () => {
  const flow = start();
  flow.send(assetEdit);
  expect(await flow.actions()).toEqual(assetsAnew);
});

it('reads again after a change unless a websocket is sure to report it', async () => {
  const flow = start();
  flow.send(webSocketOpened('ORG'));
  flow.send(webSocketOpened('DEVICE'));
  flow.send(assetEdit);
  expect(await flow.actions()).toEqual(assetsAnew);
  await flow.pass(3000);
  flow.send(assetEdit);
  expect(await flow.actions()).toEqual([]);
  flow.send(webSocketClosed('DEVICE', 'acme'));
  flow.send(assetEdit);
  expect(await flow.actions()).toEqual(assetsAnew);
});
