import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { nbAlertLevelMap } from '../options/choices';
import type { NarrowbandConfig } from '@/features/device/records/public';
import { bandName, bandRange, thresholds } from './bandTexts';

interface NarrowbandCellContentProps {
  alerts: NarrowbandConfig['alerts'];
  textColor: string;
}

export const NarrowbandCellContent = ({ alerts, textColor }: NarrowbandCellContentProps) => (
  <VTHStack style={styles.levels}>
    {thresholds(alerts).map(({ level, text }, place) => (
      <VTView key={level} style={[styles.level, place > 0 && styles.divided]}>
        <VTText fontWeight="medium" fontSize="h5">
          {nbAlertLevelMap[level]}
        </VTText>
        <VTText color={textColor}>{text}</VTText>
      </VTView>
    ))}
  </VTHStack>
);

interface NarrowbandListItemProps {
  index: number;
  config: NarrowbandConfig;
}

/** One band; its thresholds unfold. */
export const NarrowbandListItem = ({ index, config }: NarrowbandListItemProps) => {
  const [isOpen, setIsOpen] = useState(false);
  // Bands that the sensor brings stand apart from those made for it.
  const textColor = config.source === 'device' ? Colors.secondary : Colors.primaryText;
  return (
    <VTCard
      onPress={() => setIsOpen(open => !open)}
      enableHapticsOnPress
      style={styles.card}
      testID={`NARROWBAND/${index}`}
    >
      <VTHStack style={styles.top}>
        <VTView style={styles.texts}>
          <VTText fontWeight="medium" color={textColor}>
            {bandName(config)}
          </VTText>
          <VTText fontSize="h4" color={textColor}>{`Order x Freq: ${bandRange(config)}`}</VTText>
        </VTView>
        <VTExpandCollapseArrow type="circle" state={isOpen ? 'expanded' : 'collapsed'} />
      </VTHStack>
      <VTCollapsible isOpen={isOpen}>
        <NarrowbandCellContent alerts={config.alerts} textColor={textColor} />
      </VTCollapsible>
    </VTCard>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'column', alignItems: 'stretch', paddingHorizontal: 14, paddingVertical: 10 },
  top: { alignItems: 'center', justifyContent: 'space-between' },
  texts: { flexShrink: 1, gap: 2 },
  levels: { paddingTop: 12, paddingBottom: 4 },
  level: { flex: 1, alignItems: 'center' },
  divided: { borderStartWidth: 1, borderStartColor: Colors.borderGrey },
});
