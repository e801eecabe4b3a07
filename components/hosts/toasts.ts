// The one toast entry: what to dispatch, the looks, the presenter and its host.
export * from '@/core/feedback/toasts';
export { BaseToast, HEIGHT } from './toasts/BaseToast';
export { ErrorToast, InfoToast, MessageToast, SuccessToast } from './toasts/looks';
export { VTToast } from './toasts/VTToast';
export { VTToastHost } from './toasts/VTToastHost';
