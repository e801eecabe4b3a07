// The kit's first entry: theme, texts, containers, buttons, pictures and the small components.
export {
  type FontWeightToken,
  type FontSizeToken,
  getFontFamily,
  fontSizeDynamic,
  fontSizeH1,
  fontSizeH2,
  fontSizeH3,
  fontSizeH4,
  fontSizeH5,
  getFontSize,
} from './theme/fonts';
export { deviceHeight, deviceWidth, pixelRatio, isSmallDevice, isiPad, isTablet } from './theme/metrics';
export { customThemePaper } from './theme/theme';
export { type VTTextProps, VTText } from './kit/VTText/VTText';
export { type VTMarkdownTextProps, VTMarkdownText, mockMarkdown } from './kit/VTMarkdownText/VTMarkdownText';
export * from './layout';
export * from './button';
export { type VTFastImageProps, VTFastImage } from './kit/VTFastImage/VTFastImage';
export { type IconFamily, type VTIconProps, VTIcon } from './kit/VTIcon/VTIcon';
export { type VTImageProps, VTImage } from './kit/VTImage/VTImage';
export { type VTProgressProps, VTProgress } from './kit/VTProgress/VTProgress';
export { type VTSpinnerProps, VTSpinner } from './kit/VTSpinner/VTSpinner';
export { VTModal } from './kit/VTModal/VTModal';
export { type VTFabProps, VTFab } from './kit/VTFab/VTFab';
export { type VTAccordionProps, VTAccordion } from './kit/VTAccordion/VTAccordion';
export { type VTCollapsibleProps, VTCollapsible } from './kit/VTCollapsible/VTCollapsible';
export {
  type VTExpandCollapseArrowProps,
  VTExpandCollapseArrow,
} from './kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
export { type VTTooltipProps, VTTooltip } from './kit/VTTooltip/VTTooltip';
export {
  defaultTooltipButtonSize,
  type VTTooltipButtonProps,
  VTTooltipButton,
} from './kit/VTTooltipButton/VTTooltipButton';
export { type VTRichTooltipProps, VTRichTooltip } from './kit/VTRichTooltip/VTRichTooltip';
export { type VTBannerProps, VTBanner } from './kit/VTBanner/VTBanner';
export { type VTRefreshControlProps, VTRefreshControl } from './kit/VTRefreshControl/VTRefreshControl';
export { type VTSwitchProps, VTSwitch } from './kit/VTSwitch/VTSwitch';
export { type VTTouchableRippleProps, VTTouchableRipple } from './kit/VTTouchableRipple/VTTouchableRipple';
export { type VTBadgeProps, VTBadge } from './kit/VTBadge/VTBadge';
