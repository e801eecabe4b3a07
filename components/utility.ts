// Helpers that screens use beside the kit's components, one line each.
export * from './theme/haptics';
export { convertToUpperCaseAndReplace } from '@/core/utils/text';
export { clearAppCache, clearAppMediaCache } from '@/core/utils/files';
export { openCameraImagePicker, openImageCropPicker, openPDFPicker } from '@/core/utils/pickers';
export { downloadAndSaveImageToGallery } from '@/core/utils/photoFiles';
export { downloadAndSavePDF } from '@/core/utils/pdfFiles';
