import { VTIcon, VTSpinner, VTView } from '@/components/core';
import { timelineStyles } from '@/components/component';
import { Colors } from '@/components/theme/Colors';

/** The circle of a step that runs. */
export const ProgressCircleComponent = () => (
  <VTView style={timelineStyles.circle}>
    <VTSpinner size={16} color={Colors.tertiary} />
  </VTView>
);

/** The circle of a step that is done. */
export const DoneCircleComponent = () => (
  <VTView style={timelineStyles.circle}>
    <VTIcon name="check" size={18} color={Colors.tertiary} />
  </VTView>
);
