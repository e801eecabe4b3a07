// The kit's composite components, one line each.
export * from './kit/VTProgressBar/VTProgressBar';
export * from './kit/VTCheckbox/VTCheckbox';
export * from './kit/VTRightDrawer/VTRightDrawer';
export * from './kit/ChartButtons/CircleChartButton';
export * from './kit/ChartButtons/ChartButtons';
export * from './kit/OrientationProgressOverlay/OrientationProgressOverlay';
