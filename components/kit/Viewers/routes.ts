// Screens of the kit, which the stacks that need them mount under these names.
import type { DeviceImagesParams } from './DeviceImagesScreen';
import type { PDFViewerParams } from './PDFViewerScreen';

export type ViewerRoutes = {
  PDFViewerScreen: PDFViewerParams;
  DeviceImagesScreen: DeviceImagesParams;
};
