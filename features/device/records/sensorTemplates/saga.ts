import { call, put, takeEvery } from 'typed-redux-saga';
import { failureText, httpGet, safeSaga } from '@/core/http';
import { GetDeviceSensorTemplateActions as Actions, type SensorTemplate, type SensorTemplateRequest } from './actions';

/** Also for workflows that can't go on without it. */
export const getSensorTemplate = async (request: SensorTemplateRequest): Promise<SensorTemplate> => {
  const { slug, deviceId, templateId, sensorName } = request;
  const { port, default_sensor_module: config } = await httpGet<{
    port: string;
    default_sensor_module: SensorTemplate['config'];
  }>(
    `orgs/${slug}/device_sensor_templates/type/${templateId}?device_id=${deviceId}&sensor_module_name=${encodeURIComponent(sensorName)}`,
  );
  return { port, config };
};

function* fetchTemplate({ payload }: ReturnType<typeof Actions.getDeviceSensorTemplate>) {
  yield* put(Actions.getDeviceSensorTemplateSuccess(yield* call(getSensorTemplate, payload)));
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
