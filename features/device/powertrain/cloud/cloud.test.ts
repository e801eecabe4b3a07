import { removeProgressFor, showProgressFor, TOAST_POWERTRAIN_JOB } from '@/core/http';
import { fakeCloud } from '@/test/fakeCloud';
import { startWorkflow } from '@/test/workflow';
import type { CreatePowertrainRequestType } from '../types';
import {
  CreatePowertrainActions,
  DeletePowertrainActions,
  EditPowertrainActions,
  GetPowertrainActions,
  GetPowertrainComponentsActions,
} from './actions';
import { getPowertrain, getPowertrainComponents } from './reducers';
import { watchPowertrainSaga } from './saga';

const shownFor = (type: string, ...between: unknown[]) => [showProgressFor(type), ...between, removeProgressFor(type)];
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
  const ordered = [
    showProgressFor('CREATE_POWERTRAIN'),
    toastOf('Success', 'Powertrain will be created shortly!'),
    createPowertrainSuccess({ message: 'ok' }),
    removeProgressFor('CREATE_POWERTRAIN'),
  ];
  expect(await flow.actions()).toEqual(shownFor(createPowertrain.type, ...ordered));
  expect(fakeCloud.requests()).toMatchObject([{ service: 'device', body: data }]);
});

it('ends both spinners of a refused order', async () => {
  const flow = startWorkflow(watchPowertrainSaga);
  fakeCloud.refuses('POST orgs/acme/powertrain', 400, 'No component');
  flow.send(createPowertrain({ slug: 'acme', data }));
  const actions = await flow.actions();
  expect(actions).toContainEqual(
    expect.objectContaining({ notification: expect.objectContaining({ message: 'No component' }) }),
  );
  expect(actions.slice(-2)).toEqual([createPowertrainFailure('No component'), removeProgressFor('CREATE_POWERTRAIN')]);
  expect(actions).toContainEqual(removeProgressFor(createPowertrain.type));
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
    expect(await flow.actions()).toEqual(shownFor(request.type, told, done));
    fakeCloud.refuses(`${method} orgs/acme/powertrain/7`, 400, 'Gone');
    flow.send(request);
    expect((await flow.actions()).at(-1)).toEqual(failed);
  },
);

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

it('a catalogue that fails is not shown, and what was read before stays', async () => {
  const Actions = GetPowertrainComponentsActions;
  const flow = startWorkflow(watchPowertrainSaga);
  fakeCloud.refuses('GET orgs/acme/powertrain/components', 500, 'Down');
  flow.send(Actions.getPowertrainComponents({ slug: 'acme' }));
  expect(await flow.actions()).toEqual([Actions.getPowertrainComponentsFailure('Down')]);
  const model = { class: 'Motor', subclass: '', manufacturer: 'N', model: '1', mount_points: [] };
  const read = getPowertrainComponents(undefined, Actions.getPowertrainComponentsSuccess([model]));
  expect(getPowertrainComponents(read, Actions.getPowertrainComponentsFailure('Down'))).toEqual({
    status: 'ERROR',
    components: [model],
  });
});
