/*
 * Shows cards, an accordion and arrows, with the little state they need kept in the page. The
 * accordion sections hold no open flag of their own here: they all receive the same expandedID and
 * report presses back, and the page decides which one is open.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTAccordion } from '@/components/kit/VTAccordion/VTAccordion';
import { VTBadge } from '@/components/kit/VTBadge/VTBadge';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Sample } from '@/components/showroom/Sample';
import { Colors } from '@/components/theme/Colors';

/**
 * The id is what the open state is compared with, and the upper-cased title becomes the test id,
 * so 'Network' gives SHOWROOM/NETWORK. Renaming a title therefore changes its test id.
 */
const sections = [
  { id: 'network', title: 'Network', body: 'Connected to Gateway 3, signal -61 dBm' },
  { id: 'battery', title: 'Battery', body: 'Replaced on 12 March, 84 % left' },
];

export const CardsPage = () => {
  // A single id instead of a flag per section, which is why two can't be open together. Starting
  // with 'network', a press on Battery switches to 'battery', and a second press on it closes it
  // again.
  const [open, setOpen] = useState('network');
  const [presses, setPresses] = useState(0);
  // useState calls the outer function once and keeps the inner one, so the handler stays the same
  // function in every render. It has to use the updater form: a handler kept from the first render
  // would otherwise see presses as 0 forever and stop at 1.
  const [press] = useState(() => () => setPresses(count => count + 1));
  return (
    <>
      <Sample title="Cards">
        <VTCard onPress={press} enableHapticsOnPress style={styles.card} testID="SHOWROOM/CARD">
          <VTText fontWeight="medium">{`Compressor 4, opened ${presses} times`}</VTText>
        </VTCard>
        <VTCard isDisabled style={[styles.card, { backgroundColor: Colors.disabledCard }]}>
          <VTText color={Colors.disabledText}>Compressor 5, not installed yet</VTText>
        </VTCard>
      </Sample>
      <Sample title="Accordion: one section open at most">
        {sections.map(({ id, title, body }) => (
          <VTAccordion
            key={id}
            id={id}
            title={title}
            expandedID={open}
            onAccordionPress={pressed => setOpen(pressed === open ? '' : pressed)}
            RightComponent={<VTBadge text={2} style={styles.badge} />}
            testID={`SHOWROOM/${title.toUpperCase()}`}
          >
            <VTView style={styles.body}>
              <VTText fontSize="h4">{body}</VTText>
            </VTView>
          </VTAccordion>
        ))}
      </Sample>
      <Sample title="Arrows" isRow>
        <VTExpandCollapseArrow state="expanded" type="circle" />
        <VTExpandCollapseArrow state="right" type="circle" />
        <VTExpandCollapseArrow state="collapsed" type="circle" />
        <VTExpandCollapseArrow state="expanded" type="caret" />
        <VTExpandCollapseArrow state="right" type="caret" />
        <VTExpandCollapseArrow state="collapsed" type="caret" />
      </Sample>
    </>
  );
};

const styles = StyleSheet.create({
  card: { paddingHorizontal: 12 },
  badge: { marginEnd: 12, backgroundColor: Colors.primaryVariant },
  body: { paddingHorizontal: 12, paddingBottom: 12 },
});
