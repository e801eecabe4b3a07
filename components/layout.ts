// The kit's containers, scrolling and not.
export { type VTViewProps, VTView } from './kit/VTView/VTView';
export { type VTHStackProps, VTHStack } from './kit/VTHStack/VTHStack';
export { type VTSafeAreaViewProps, VTSafeAreaView } from './kit/VTSafeAreaView/VTSafeAreaView';
export { type VTScrollViewProps, VTScrollView } from './kit/VTScrollView/VTScrollView';
export { type VTCardProps, VTCard } from './kit/VTCard/VTCard';
export { type VTFlashListProps, VTFlashList } from './kit/VTFlashList/VTFlashList';
export { type VTFlatListProps, VTFlatList } from './kit/VTFlatList/VTFlatList';
export { VTKeyboardAvoidingScrollView } from './kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
export { type VTPadderProps, VTPadder } from './kit/VTPadder/VTPadder';
export { type VTPaneProps, VTPane } from './kit/VTPane/VTPane';
export {
  type VTCheckboxFlashListHandle,
  type VTCheckboxFlashListProps,
  VTCheckboxFlashList,
} from './kit/VTCheckboxFlashList/VTCheckboxFlashList';
