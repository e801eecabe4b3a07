// Helpers that screens use beside the kit's components, one line each.
export * from './theme/haptics';
export { convertToUpperCaseAndReplace } from '@/core/utils/text';
