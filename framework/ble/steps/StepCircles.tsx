import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { styles as timelineStyles } from '@/components/kit/TimelineStep/styles';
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
