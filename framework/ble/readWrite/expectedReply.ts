/*
 * Works out from a request whether a reply is to be awaited and which type it must have.
 */
import { describeError } from '@/core/logging/describeError';
import type { SensorRequest } from './actions';
import { D2M, M2D } from './messageTypes';

/** Empty where any reply will do. */
const expectedTypeOf = ({ dataType, data }: Pick<SensorRequest, 'data' | 'dataType'>): string => {
  if (dataType !== 'json') return '';
  // Reached when `data` is null or the type is not a string. The request is then served with any
  // reply accepted.
  try {
    const { request_type: type } = data as { request_type?: string };
    // 'm2d_dev_info' is cut after its first "_" and becomes 'd2m_dev_info'.
    return type?.includes(M2D._type) ? D2M._type + type.slice(type.indexOf('_') + 1) : '';
  } catch (error) {
    console.warn('Error infering write data string:', describeError(error));
    return '';
  }
};

export const getRWMapping = (
  request: Pick<SensorRequest, 'data' | 'dataType' | 'swModuleType' | 'isFireAndForget'>,
) => ({
  // That module never answers.
  isFireAndForget: request.swModuleType === 'BMCUSysMgmt' || request.isFireAndForget,
  readD2MCommandType: expectedTypeOf(request),
});
