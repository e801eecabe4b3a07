import { call, put, takeEvery } from 'typed-redux-saga';
import { failureText, httpGet, safeSaga } from '@/core/http';
import { GetDeviceSensorTemplateActions as Actions, type SensorTemplate, type SensorTemplateRequest } from './actions';

const getTemplate = ({ slug, deviceId, templateId, sensorName }: SensorTemplateRequest) =>
  httpGet<{ port: string; default_sensor_module: SensorTemplate['config'] }>(
    `orgs/${slug}/device_sensor_templates/type/${templateId}?device_id=${deviceId}&sensor_module_name=${encodeURIComponent(sensorName)}`,
  );

function* fetchTemplate({ payload }: ReturnType<typeof Actions.getDeviceSensorTemplate>) {
  const { port, default_sensor_module: config } = yield* call(getTemplate, payload);
  yield* put(Actions.getDeviceSensorTemplateSuccess({ port, config }));
}

function* fetchFailed(error: unknown) {
  yield* put(Actions.getDeviceSensorTemplateFailure(failureText(error, 'fetching the device sensor template')));
}

export function* watchGetDeviceSensorTemplateSaga() {
  const { type } = Actions.getDeviceSensorTemplate;
  // Another sensor's templates are asked for after the reset: late ones would mix with them.
  const outdatedBy = [Actions.resetGetDeviceSensorTemplateState.type];
  const options = { progressId: type, showProgress: true, outdatedBy, onError: fetchFailed };
  yield* takeEvery(type, safeSaga(fetchTemplate, options));
}
