import { action } from '@/core/sagas/operation';

const area = 'FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/UPLOAD_LOCATION_HANDLER';

export const LocationUploadHandlerActions = {
  updateOfflineLocation: action(`${area}/UPDATE`),
  updateOfflineLocationDone: action(`${area}/DONE`),
  updateOfflineLocationReset: action(`${area}/RESET`),
};
