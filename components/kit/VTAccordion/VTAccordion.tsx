import { type ReactNode, useCallback } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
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
    <VTCard onPress={press} enableHapticsOnPress style={styles.card} testID={testID}>
      <VTHStack style={styles.header}>
        <VTExpandCollapseArrow type="circle" state={isOpen ? 'expanded' : 'collapsed'} style={styles.arrow} />
        <VTText style={styles.title}>{title}</VTText>
        <VTView style={styles.right}>{RightComponent}</VTView>
      </VTHStack>
      {isOpen ? (
        // Takes the touches on the body, which would close the section.
        <Pressable onPress={noAction} accessible={false} focusable={false} style={styles.body}>
          {children}
        </Pressable>
      ) : null}
    </VTCard>
  );
};

const noAction = () => undefined;

const styles = StyleSheet.create({
  card: { flexDirection: 'column' },
  header: { height: 50, width: '100%', alignItems: 'center' },
  arrow: { marginHorizontal: 10 },
  title: { flexShrink: 1 },
  right: { flexGrow: 1 },
  body: { width: '100%' },
});
