import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { VTHorizontalPDFView } from '@/components/kit/Chat/VTHorizontalPDFView';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import type { ChatMessage } from '@/components/kit/Chat/types';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';

/** The documents behind a summary. */
export const PDFSourcesExpandableView = ({ currentMessage }: { currentMessage: ChatMessage }) => {
  const [isOpen, setOpen] = useState(false);
  const sources = currentMessage.multiPDFSourcesWithMarkdown?.pdfSources ?? [];
  if (sources.length === 0) return null;
  const toggle = () => {
    if (isOpen) VTHapticFeedback.light();
    else VTHapticFeedback.soft();
    setOpen(!isOpen);
  };
  return (
    <VTView style={styles.panel}>
      <Pressable role="button" onPress={toggle} style={styles.toggle} testID="FEATURES/GEN_AI_BOT/BTN_SOURCES">
        <VTExpandCollapseArrow type="circle" state={isOpen ? 'expanded' : 'collapsed'} />
        <VTText>{isOpen ? 'Hide source details' : 'Show source details'}</VTText>
      </Pressable>
      <VTCollapsible isOpen={isOpen}>
        {sources.map((source, place) => (
          <VTView key={source.downloadLink} style={place > 0 && styles.next}>
            <VTHorizontalPDFView currentMessagePDFData={source} />
          </VTView>
        ))}
        <VTView style={styles.end} />
      </VTCollapsible>
    </VTView>
  );
};

const styles = StyleSheet.create({
  panel: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Colors.borderGrey },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 8 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Colors.borderGrey },
  end: { height: 5 },
});
