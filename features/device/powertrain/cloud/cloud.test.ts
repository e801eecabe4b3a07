import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { TOAST_POWERTRAIN_JOB } from '@/core/feedback/toastIds';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import { toastTexts } from '@/test/toasts';
import { savedPowertrain } from '../testing/savedPowertrain';
import type { CreatePowertrainRequestType } from '../types';
import {
  CreatePowertrainActions,
  DeletePowertrainActions,
  EditPowertrainActions,
  GetPowertrainActions,
  GetPowertrainComponentsActions,
} from './actions';
import { getPowertrain } from './requests';
import { watchPowertrainSaga } from './requests';

const shownFor = (type: string) => [showProgressFor(type), removeProgressFor(type)];
const toastOf = (title: string, message: string, timeout_ms?: number) =>
  expect.objectContaining({
    notification: expect.objectContaining({
      title,
      message,
      options: expect.objectContaining({ timeout_ms, toastId: TOAST_POWERTRAIN_JOB }),
    }),
  });

const data = { powertrain: { name: 'Saw' } } as CreatePowertrainRequestType;
const { createPowertrain, createPowertrainSuccess, createPowertrainFailure } = CreatePowertrainActions;

it('orders a new powertrain and says that it will take a while', async () => {
  const flow = startWorkflow(watchPowertrainSaga);
  fakeCloud.answers('POST orgs/acme/powertrain', { message: 'ok' });
  flow.send(createPowertrain({ slug: 'acme', data }));
  const told = toastOf('Success', 'Powertrain will be created shortly!');
  expect(await flow.actions()).toEqual([
    ...shownFor(createPowertrain.type),
    createPowertrainSuccess({ message: 'ok' }),
    told,
  ]);
  expect(fakeCloud.requests()).toMatchObject([{ service: 'device', body: data }]);
});

it('says why an order is refused', async () => {
  const flow = startWorkflow(watchPowertrainSaga);
  fakeCloud.refuses('POST orgs/acme/powertrain', 400, 'No component');
  flow.send(createPowertrain({ slug: 'acme', data }));
  const actions = await flow.actions();
  expect(actions).toContainEqual(
    expect.objectContaining({ notification: expect.objectContaining({ message: 'No component' }) }),
  );
  expect(actions.at(-1)).toEqual(createPowertrainFailure('No component'));
});

const { editPowertrain, editPowertrainSuccess, editPowertrainFailure } = EditPowertrainActions;
const { deletePowertrain, deletePowertrainSuccess, deletePowertrainFailure } = DeletePowertrainActions;
const edit = editPowertrain({
  slug: 'acme',
  powertrainId: 7,
  data: { powertrain: { assets: [] }, additional_configs: {} },
});
const remove = deletePowertrain({ slug: 'acme', powertrainId: '7' });

it.each([
  ['PATCH', edit, 'updated', editPowertrainSuccess({}), editPowertrainFailure('Gone')],
  ['DELETE', remove, 'deleted', deletePowertrainSuccess({}), deletePowertrainFailure('Gone')],
] as const)(
  '%s: one answer, whether the cloud takes or refuses the order',
  async (method, request, deed, done, failed) => {
    const flow = startWorkflow(watchPowertrainSaga);
    fakeCloud.answers(`${method} orgs/acme/powertrain/7`, {});
    flow.send(request);
    const told = toastOf('', `Powertrain will be ${deed} shortly!`, 2000);
    expect(await flow.actions()).toEqual([...shownFor(request.type), done, told]);
    fakeCloud.refuses(`${method} orgs/acme/powertrain/7`, 400, 'Gone');
    flow.send(request);
    expect((await flow.actions()).at(-1)).toEqual(failed);
  },
);

it('a save takes back nothing that was saved since the editor opened', async () => {
  const flow = startWorkflow(watchPowertrainSaga);
  fakeCloud.answers('GET orgs/acme/powertrain/7', { ...savedPowertrain, name: 'Theirs', override_cpm: false });
  fakeCloud.answers('PATCH orgs/acme/powertrain/7', {});
  const data = { powertrain: { name: 'Mine', override_cpm: true, assets: [] }, additional_configs: {} };
  flow.send(editPowertrain({ slug: 'acme', powertrainId: 7, data, before: savedPowertrain }));
  expect(toastTexts(await flow.actions())).toEqual([
    'Powertrain will be updated shortly. It replaced what somebody else had changed meanwhile.',
  ]);
  expect(fakeCloud.requests().at(-1)?.body).toMatchObject({ powertrain: { name: 'Mine', override_cpm: false } });
});

it('a component without an id is left out: a save would make it a second time', async () => {
  const flow = startWorkflow(watchPowertrainSaga, { reducer: getPowertrain });
  const { assets } = savedPowertrain;
  const { id: _id, ...odd } = assets[0]!;
  fakeCloud.answers('GET orgs/acme/powertrain/7', { ...savedPowertrain, assets: [odd, ...assets] });
  flow.send(GetPowertrainActions.getPowertrain('acme', 7));
  await flow.actions();
  expect(flow.state.powertrain?.assets).toEqual(assets);
});

it('a refused reading leaves no record that an editor could open', async () => {
  const flow = startWorkflow(watchPowertrainSaga, { reducer: getPowertrain });
  fakeCloud.answers('GET orgs/acme/powertrain/7', { powertrain_id: 7 });
  flow.send(GetPowertrainActions.getPowertrain('acme', 7));
  await flow.actions();
  flow.send(GetPowertrainActions.getPowertrain('acme', 8));
  await flow.actions();
  expect(getPowertrain(undefined, GetPowertrainActions.getPowertrainFailure('No'))).toEqual({
    status: 'ERROR',
    powertrain: null,
  });
});

it('a catalogue that fails is not shown', async () => {
  const Actions = GetPowertrainComponentsActions;
  const flow = startWorkflow(watchPowertrainSaga);
  fakeCloud.refuses('GET orgs/acme/powertrain/components', 500, 'Down');
  flow.send(Actions.getPowertrainComponents({ slug: 'acme' }));
  expect(await flow.actions()).toEqual([Actions.getPowertrainComponentsFailure('')]);
});
