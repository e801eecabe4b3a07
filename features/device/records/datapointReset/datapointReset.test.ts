import { fakeCloud } from '@/test/fakeCloud';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { ResetDatapointActions } from './datapointReset';
import { resetDatapointReducer } from './datapointReset';
import { watchResetDatapointSaga } from './datapointReset';

const request = { slug: 'acme', deviceId: 7, dpid: 719, resetValue: 0 };
const path = 'PATCH orgs/acme/devices/7/derived_datapoints/719';

it.each([true, undefined])('sets the counter to zero; read again: %s', async isCallFetchDatapointAfterSuccess => {
  fakeCloud.answers(path, {});
  const flow = startWorkflow(watchResetDatapointSaga, { reducer: resetDatapointReducer });
  flow.send(ResetDatapointActions.resetDatapointProgress({ ...request, isCallFetchDatapointAfterSuccess }));
  const actions = await flow.actions();
  expect(fakeCloud.requests()).toMatchObject([{ body: { reset_value: 0 } }]);
  expect(toastTexts(actions)).toEqual(['Battery status updated successfully']);
  expect(actions.some(({ type }) => type === 'FEATURES/DEVICE/DATAPOINT/FETCH')).toBe(
    Boolean(isCallFetchDatapointAfterSuccess),
  );
  expect(flow.state).toEqual({ status: 'SUCCESS', successData: { slug: 'acme', deviceId: 7 } });
});

it('gives up after four tries', async () => {
  fakeCloud.refuses(path, 500);
  const flow = startWorkflow(watchResetDatapointSaga, { reducer: resetDatapointReducer });
  flow.send(ResetDatapointActions.resetDatapointProgress(request));
  await flow.pass(3000);
  expect(toastTexts(await flow.actions())).toEqual(['Internal Server Error']);
  expect(fakeCloud.requests()).toHaveLength(4);
  expect(flow.state).toEqual({ status: 'ERROR' });
});
