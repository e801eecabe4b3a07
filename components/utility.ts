// Helpers that screens use beside the kit's components, one line each.
export * from './theme/haptics';
export { convertToUpperCaseAndReplace } from '@/core/utils/text';
export { clearAppCache, clearAppMediaCache } from '@/core/documents/files';
export { openCameraImagePicker, openImageCropPicker, openPDFPicker } from '@/core/documents/pickers';
export { downloadAndSaveImageToGallery } from '@/core/documents/photoFiles';
export { downloadAndSavePDF } from '@/core/documents/pdfFiles';
