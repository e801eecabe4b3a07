// The one dialog entry: what to dispatch, the look, and styles for content of one's own.
export * from '@/core/feedback/dialogs';
export { styles } from './dialogs/dialogStyles';
export { VTDialog } from './dialogs/VTDialog';
export { VTModalController } from './dialogs/VTModalController';
