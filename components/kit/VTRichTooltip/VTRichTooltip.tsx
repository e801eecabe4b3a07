import { type Component, memo, type ReactElement, type ReactNode, type RefObject, useRef } from 'react';
import { StyleSheet, TouchableOpacity, type View } from 'react-native';
import Popover, { PopoverPlacement } from 'react-native-popover-view';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import { holdMs, useBubble } from './bubble';

export type VTRichTooltipProps = {
  content: ReactElement;
  disabled?: boolean;
  onPress?: () => void;
  children?: ReactNode;
};

const noArrow = { width: 0, height: 0 };

const RichTooltip = ({ content, disabled = false, onPress, children }: VTRichTooltipProps) => {
  const anchor = useRef<View>(null);
  const bubble = useBubble(anchor, disabled);
  return (
    <>
      <TouchableOpacity
        activeOpacity={0.6}
        disabled={disabled}
        onPress={onPress}
        onLongPress={bubble.open}
        delayLongPress={holdMs}
        onPressOut={bubble.leaveSoon}
      >
        <VTView viewRef={anchor} onLayout={bubble.followLayout}>
          {children}
        </VTView>
      </TouchableOpacity>
      <Popover
        key={bubble.generation}
        isVisible={bubble.isVisible}
        from={anchor as unknown as RefObject<Component>}
        placement={bubble.side === 'bottom' ? PopoverPlacement.BOTTOM : PopoverPlacement.TOP}
        offset={25}
        arrowSize={noArrow}
        backgroundStyle={styles.backdrop}
        popoverStyle={styles.bubble}
        onRequestClose={bubble.close}
      >
        {content}
      </Popover>
    </>
  );
};

export const VTRichTooltip = memo(RichTooltip);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: Colors.transparent },
  bubble: { backgroundColor: Colors.shadowColor, borderRadius: cardBorderRadius, shadowOpacity: 0, elevation: 0 },
});
