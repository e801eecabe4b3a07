import { type ReactNode, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';

export type VTAccordionProps = {
  id: string;
  // The open section of the set, which its owner keeps; a text that fits none closes all.
  expandedID: string;
  title: string;
  RightComponent?: ReactNode;
  onAccordionPress: (id: string) => void;
  children?: ReactNode;
  testID?: string;
};

export const VTAccordion = ({
  id,
  expandedID,
  title,
  RightComponent,
  onAccordionPress,
  children,
  testID,
}: VTAccordionProps) => {
  const isOpen = expandedID === id;
  // Always the same function, or a double tap would open and close the section at once.
  const latest = useLatestRef({ isOpen, id, onAccordionPress });
  const press = useCallback(() => {
    const now = latest.current;
    if (now.isOpen) VTHapticFeedback.soft();
    else VTHapticFeedback.light();
    now.onAccordionPress(now.id);
  }, [latest]);
  return (
    <VTCard style={styles.card}>
      <VTHStack style={styles.header}>
        {/* The header alone is the button: screen readers would not get to fields inside one. */}
        <VTCard onPress={press} enableHapticsOnPress isExpanded={isOpen} style={styles.button} testID={testID}>
          <VTExpandCollapseArrow type="circle" state={isOpen ? 'expanded' : 'collapsed'} style={styles.arrow} />
          <VTText style={styles.title}>{title}</VTText>
        </VTCard>
        <VTView>{RightComponent}</VTView>
      </VTHStack>
      {isOpen ? <VTView style={styles.body}>{children}</VTView> : null}
    </VTCard>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'column' },
  header: { height: 50, width: '100%', alignItems: 'center' },
  // The card around it has the look.
  button: {
    flexGrow: 1,
    flexShrink: 1,
    height: '100%',
    marginHorizontal: 0,
    marginTop: 0,
    marginBottom: 0,
    shadowOpacity: 0,
    elevation: 0,
    backgroundColor: Colors.transparent,
  },
  arrow: { marginHorizontal: 10 },
  title: { flexShrink: 1 },
  body: { width: '100%' },
});
