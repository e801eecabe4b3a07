import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import { isSmallDevice } from '@/components/theme/metrics';

export const defaultStepCircleWidth = 35;

// The field flows use these for circles and spaces of their own.
export const styles = StyleSheet.create({
  parentView: { paddingHorizontal: 16, paddingVertical: 12 },
  circle: {
    ...StyleSheet.flatten(commonStyles.shadowStyle),
    width: defaultStepCircleWidth,
    height: defaultStepCircleWidth,
    borderRadius: defaultStepCircleWidth / 2,
    borderWidth: 1.5,
    borderColor: Colors.primaryVariant,
    backgroundColor: Colors.background,
    alignItems: 'center',
    justifyContent: 'center',
  },
  stepTitleView: { flexDirection: 'row', alignItems: 'center' },
  stepTitleText: { maxWidth: isSmallDevice ? '85%' : '90%', paddingStart: 12 },
  largerTimelineView: { marginTop: 30 },
  defaultTimelineView: { marginTop: 20 },
});
