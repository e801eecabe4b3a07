import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius, commonStyles } from '@/components/theme/commonStyles';
import { isSmallDevice, isTablet } from '@/components/theme/metrics';
import { getMainOrientationNumber, getOrientationLabel } from '@/core/records/orientation';
import { OrientationAxis } from './OrientationAxis';
import { type Direction, findOrientation, type OrientationEntry } from './orientationTable';
import { RotateArrow } from './RotateArrow';
import { SensorDrawing } from './SensorDrawing';

const largestDrawing = isSmallDevice ? 225 : isTablet ? 300 : 250;

interface OrientationViewerProps {
  orientationData: OrientationEntry;
  setOrientationData: (entry: OrientationEntry) => void;
  scrollToBottom: () => void;
  testID: string;
}

export const OrientationViewer = (props: OrientationViewerProps) => {
  const { orientationData, setOrientationData, scrollToBottom, testID } = props;
  const main = getMainOrientationNumber(orientationData.id);
  const turn = (direction: Direction) => {
    const current = findOrientation(orientationData.id);
    if (!current) {
      console.warn('current orientation is undefined, cannot update orientation viewer!');
      return;
    }
    const next = findOrientation(current[direction]);
    if (next) setOrientationData(next);
    scrollToBottom();
  };
  const arrow = (direction: Direction) => (
    <RotateArrow direction={direction} onPress={turn} testID={`${testID}/ROTATE_${direction.toUpperCase()}`} />
  );
  return (
    <VTView testID={testID}>
      <VTView style={[styles.card, commonStyles.shadowStyle]}>
        <OrientationAxis orientation={main} />
        <VTHStack style={styles.row}>
          {arrow('left')}
          <VTView style={styles.column}>
            {arrow('up')}
            <VTView style={styles.drawing}>
              <SensorDrawing id={orientationData.id} />
            </VTView>
            {arrow('down')}
          </VTView>
          {arrow('right')}
        </VTHStack>
      </VTView>
      <VTText style={styles.label}>{getOrientationLabel(main)}</VTText>
    </VTView>
  );
};

const styles = StyleSheet.create({
  card: {
    justifyContent: 'center',
    marginTop: 12,
    paddingVertical: 6,
    borderRadius: cardBorderRadius,
    backgroundColor: Colors.background,
    ...(isTablet ? { minHeight: 400 } : {}),
  },
  row: { alignItems: 'center', justifyContent: 'center' },
  // Narrow phones leave it what the arrows don't need.
  column: { width: largestDrawing, flexShrink: 1, alignItems: 'center' },
  drawing: { width: '100%', aspectRatio: 1 },
  label: { textAlign: 'center', marginTop: 12 },
});
