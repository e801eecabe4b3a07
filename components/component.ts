// The kit's composite components, one line each.
export { GalleryImage } from './kit/VTImageGallery/GalleryImage';
export { GalleryPager } from './kit/VTImageGallery/GalleryPager';
export { VTProgressBar } from './kit/VTProgressBar/VTProgressBar';
export { type CheckboxValue, type VTCheckboxProps, VTCheckbox, vtCheckboxStyles } from './kit/VTCheckbox/VTCheckbox';
export {
  type VTRightDrawerProps,
  VTRightDrawer,
  useVTRightDrawerContext,
  VTRightDrawerContext,
  type VTRightDrawerContextValue,
} from './kit/VTRightDrawer/VTRightDrawer';
export {
  type CircleChartButtonProps,
  CircleChartButton,
  circleChartBtnStyles,
} from './kit/ChartButtons/CircleChartButton';
export {
  ChartRotateButton,
  ChartSettingButton,
  DeviceImagesButton,
  type ScrollLockButtonProps,
  ScrollLockButton,
} from './kit/ChartButtons/ChartButtons';
export { OrientationProgressOverlay } from './kit/OrientationProgressOverlay/OrientationProgressOverlay';
export {
  type SnapPoint,
  type SnapPoints,
  type SheetList,
  type AnySheetList,
  type SheetContent,
  type BottomSheetProps,
  type SheetMethods,
  type VTBottomSheetProps,
  type BottomSheetHandle,
  BottomSheetIDs,
} from './kit/VTBottomSheet/types';
export { bottomSheetRef } from './kit/VTBottomSheet/bottomSheetRef';
export { VTBottomSheetController } from './kit/VTBottomSheet/VTBottomSheetController';
export { VTBottomSheet } from './kit/VTBottomSheet/VTBottomSheet';
export { BottomSheetHeaderDivider } from './kit/VTBottomSheet/BottomSheetHeaderDivider';
export {
  type SheetData,
  type BottomSheetControls,
  BottomSheetControlContext,
  useBottomSheetControlContext,
} from './kit/VTBottomSheet/BottomSheetControlContext';
export { useVTBottomSheetReactiveFlatList } from './kit/VTBottomSheet/useVTBottomSheetReactiveFlatList';
export {
  type VTDoneCancelBottomSheetButtonProps,
  VTDoneCancelBottomSheetButton,
} from './kit/VTBottomSheet/VTDoneCancelBottomSheetButton';
export { SheetTextInput } from './kit/VTBottomSheet/SheetTextInput';
export { sheetScrollComponent } from './kit/VTBottomSheet/sheetScrollComponent';
export { bottomSheetStyles } from './kit/VTBottomSheet/styles';
export { type VTBottomSheetFieldProps, VTBottomSheetField } from './kit/VTBottomSheetField/VTBottomSheetField';
export { type VTFieldLabelTextProps, VTFieldLabelText } from './kit/VTBottomSheetField/VTFieldLabelText';
export {
  SelectionType,
  type SelectBottomSheetItemProps,
  SelectBottomSheetItem,
  selectBottomSheetItemStyle,
} from './kit/SelectBottomSheetItem/SelectBottomSheetItem';
export { type VTRadioButtonProps, VTRadioButton } from './kit/VTRadioButton/VTRadioButton';
export { type TreeListHandle, type VTTreeListProps, VTTreeList, type TreeRowProps } from './kit/Tree/VTTreeList';
export { TreeRowCaret } from './kit/Tree/TreeRowCaret';
export { useTreeSearch } from './kit/Tree/useTreeSearch';
export type { TreeNode } from './kit/Tree/treeIndex';
export { type DerivedTreeCheckboxProps, DerivedTreeCheckbox } from './kit/DerivedTreeCheckbox/DerivedTreeCheckbox';
export { type HeaderNavigation, type VTHeaderProps, VTHeader } from './kit/VTHeader/VTHeader';
export { type VTHeaderSubtitleProps, VTHeaderSubtitle } from './kit/VTHeader/VTHeaderSubtitle';
export { type VTFragmentHeaderProps, VTFragmentHeader } from './kit/VTHeader/VTFragmentHeader';
export { type VTDialogTitleStripProps, VTDialogTitleStrip } from './kit/VTHeader/VTDialogTitleStrip';
export { type VTAppBarButtonProps, VTAppBarButton } from './kit/VTAppBarButton/VTAppBarButton';
export { type AppBarRightButtonProps, AppBarRightButton } from './kit/AppBarRightButton/AppBarRightButton';
export { type AppBarRightIconButtonProps, AppBarRightIconButton } from './kit/AppBarRightButton/AppBarRightIconButton';
export { VTLogo } from './kit/VTLogo/VTLogo';
export {
  type BatteryLevelIconProps,
  BatteryLevelIcon,
  type BatteryLevel,
  getBatteryLevelFromPercent,
} from './kit/BatteryLevelIcon/BatteryLevelIcon';
export { type VTSearchButtonProps, VTSearchButton, styles } from './kit/VTSearch/VTSearchButton';
export { type VTSearchBarProps, VTSearchBar } from './kit/VTSearch/VTSearchBar';
export { type VTSearchBarBottomSheetProps, VTSearchBarBottomSheet } from './kit/VTSearch/VTSearchBarBottomSheet';
export {
  type VTSelectAllClearAllButtonsProps,
  VTSelectAllClearAllButtons,
} from './kit/VTSearch/VTSelectAllClearAllButtons';
export { type VTBreadcrumbProps, VTBreadcrumb } from './kit/VTBreadcrumb/VTBreadcrumb';
export { type ListSortArrowProps, ListSortArrow } from './kit/ListSortArrow/ListSortArrow';
export { noRecordsMessage, type VTNoRecordsProps, VTNoRecords } from './screen-state/VTNoRecords';
export { type VTNoRecordsWithImageProps, VTNoRecordsWithImage } from './screen-state/VTNoRecordsWithImage';
export {
  type VTNoRecordsWithImageAndButtonProps,
  VTNoRecordsWithImageAndButton,
} from './screen-state/VTNoRecordsWithImageAndButton';
export { type PaginatedListFooterProps, PaginatedListFooter, ListFooterDot } from './screen-state/ListFooters';
export { RetryPage } from './screen-state/RetryPage';
export { SearchableHeader } from './screen-state/SearchableHeader';
export {
  type SearchableScreenBackHandlerProps,
  SearchableScreenBackHandler,
} from './screen-state/SearchableScreenBackHandler';
export { type VTToggleButtonProps, VTToggleButton } from './kit/VTToggleButton/VTToggleButton';
export { type VTDateTimeFieldProps, VTDateTimeField } from './kit/VTDateTime/VTDateTimeField';
export { type VTDateTimePickerDialogProps, VTDateTimePickerDialog } from './kit/VTDateTime/VTDateTimePickerDialog';
export { type VTDialogHeaderProps, VTDialogHeader } from './kit/VTDateTime/VTDialogHeader';
export {
  type VTLongDateTimeTextProps,
  VTLongDateTimeText,
  type VTShortDateTimeTextProps,
  VTShortDateTimeText,
} from './kit/VTDateTime/RangeTexts';
export { type VTDatePickerProps, VTDatePicker } from './kit/VTDateTime/VTDatePicker';
export { type VTTimePickerProps, VTTimePicker } from './kit/VTDateTime/VTTimePicker';
export { dialogHeaderHeight, makeStyles } from './kit/VTDateTime/styles';
export { MenuDots } from './kit/VTMenu/MenuDots';
export { type VTMenuProps, VTMenu, type VTMenuItem } from './kit/VTMenu/VTMenu';
export { type VTSliderProps, VTSlider } from './kit/VTSlider/VTSlider';
export { type VTPickerProps, VTPicker } from './kit/VTPicker/VTPicker';
export { type VTSkeletonProps, VTSkeleton } from './kit/VTSkeleton/VTSkeleton';
export { SpinningImage, type SpinningImageProps } from './kit/SpinningImage/SpinningImage';
export { type SmartBoldTextProps, SmartBoldText } from './kit/SmartBoldText/SmartBoldText';
export { type VTNumberInputProps, VTNumberInput } from './kit/VTNumberInput/VTNumberInput';
export { type TimelineStepProps, TimelineStep } from './kit/TimelineStep/TimelineStep';
export { type BLEFlowTimeLineProps, BLEFlowTimeLine } from './kit/TimelineStep/BLEFlowTimeLine';
export {
  type TimelineEntry,
  type TimeLineData,
  getUpdatedTimeLineData,
  getUpdatedTimeLineVisibility,
} from './kit/TimelineStep/timeLineData';
export { defaultStepCircleWidth, styles as timelineStyles } from './kit/TimelineStep/styles';
export type {
  PDFData,
  ChatUser,
  ChatMessage,
  ChatAttachment,
  ChatDraft,
  ChatSide,
  ChatBubbleProps,
  ChatListRef,
} from './kit/Chat/types';
export {
  avatarSize,
  avatarGap,
  chatBubbleCompensationHMargin,
  defaultVTChatCustomViewHeight,
} from './kit/Chat/chatSizes';
export { type VTChatProps, VTChat } from './kit/Chat/VTChat';
export { VTChatEmptyChatViewBase } from './kit/Chat/VTChatEmptyChatViewBase';
export { type VTChatBubbleProps, VTChatBubble, bubbleTextStyles } from './kit/Chat/VTChatBubble';
export { type VTChatImageViewProps, VTChatImageView } from './kit/Chat/VTChatImageView';
export { VTChatUserName } from './kit/Chat/VTChatUserName';
export { VTHorizontalPDFView } from './kit/Chat/VTHorizontalPDFView';
export { type CopyTextWithAckProps, CopyTextWithAck } from './kit/Chat/CopyTextWithAck';
export { onPDFDownloadPress, openPDFViewer } from './kit/Chat/pdfActions';
export {
  type VTImageGalleryProps,
  VTImageGallery,
  type GalleryEdit,
  type GalleryHeader,
  type GalleryImageEntry,
} from './kit/VTImageGallery/VTImageGallery';
export {
  type DeviceImagesParams,
  type DeviceImagesScreenProps,
  DeviceImagesScreen,
} from './kit/Viewers/DeviceImagesScreen';
export { type PDFViewerParams, type PDFViewerScreenProps, PDFViewerScreen } from './kit/Viewers/PDFViewerScreen';
export { VTPDFViewer } from './kit/Viewers/VTPDFViewer';
