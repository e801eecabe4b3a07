/*
 * Frames a chart page for the showroom: buttons above, the chart in the room that is left, and
 * below it, as text, what the page last asked for. It keeps no state, so the buttons, the chart
 * and the text all come from the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

interface ChartStageProps {
  /** Buttons by their names, for what a feature's screen does around its chart. */
  controls?: Record<string, () => void>;
  /**
   * An empty text stands for no call so far and is replaced by a sentence saying so.
   */
  lastCall: string;
  children: ReactNode;
}

/**
 * A control's name is its key, its label and the end of its testID, so a new name also changes
 * what a test must look for.
 */
export const ChartStage = ({ controls = {}, lastCall, children }: ChartStageProps) => (
  <VTView style={styles.stage}>
    <VTHStack style={styles.controls}>
      {Object.entries(controls).map(([name, press]) => (
        <VTButton key={name} onPress={press} testID={`SHOWROOM/${name}`}>
          {name}
        </VTButton>
      ))}
    </VTHStack>
    <VTView style={styles.chart}>{children}</VTView>
    <VTView testID="SHOWROOM/LAST_CALL" style={styles.call}>
      <VTText fontSize="h5" color={Colors.darkGrey} numberOfLines={2}>
        {lastCall || 'The page has asked for nothing yet'}
      </VTText>
    </VTView>
  </VTView>
);

const styles = StyleSheet.create({
  stage: { flex: 1 },
  controls: { flexWrap: 'wrap', gap: 8, paddingHorizontal: 12, paddingBottom: 8 },
  chart: { flex: 1 },
  call: { minHeight: 32, paddingHorizontal: 12, justifyContent: 'center' },
});
