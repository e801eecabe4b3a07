// The kit's containers, scrolling and not.
export * from './kit/VTView/VTView';
export * from './kit/VTHStack/VTHStack';
export * from './kit/VTSafeAreaView/VTSafeAreaView';
export * from './kit/VTScrollView/VTScrollView';
export * from './kit/VTCard/VTCard';
export * from './kit/VTFlashList/VTFlashList';
export * from './kit/VTFlatList/VTFlatList';
export * from './kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
export * from './kit/VTPadder/VTPadder';
export * from './kit/VTPane/VTPane';
export * from './kit/VTCheckboxFlashList/VTCheckboxFlashList';
