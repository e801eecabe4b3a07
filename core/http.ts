// The one entry of the HTTP layer: requests to the cloud and what surrounds one.
export { askAnalytics, getAnalyticsApi, getCubejsApi } from './api/analytics';
export { APIServices } from './api/services';
export type { RetryOptions } from './api/retry';
export { failureKind, isPassing, isSilence, kindOfStatus, statusOf } from './api/failures';
export { fileUploadPut, httpDelete, httpGet, httpPatch, httpPost, httpPut } from './api/verbs';
export { waitms } from './api/waitms';
export * from './feedback/progress';
export * from './feedback/toasts';
export { AuthService } from './identity/AuthService';
export { causeOf, showAPIErrorToast } from './sagas/apiErrorToast';
export { safeSaga, type SafeSagaOptions } from './sagas/safeSaga';
export { failureText, serverErrorCode, serverMessage } from './utils/serverMessage';
