/** On phones covered screens keep their size, and one that is sliding away must not lose its list on the way. */
export { useIsInHiddenPane as useIsHidden } from '@/components/kit/VTPane/VTPane';
