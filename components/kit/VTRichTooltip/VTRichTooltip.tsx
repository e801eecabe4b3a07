import { memo, type ReactElement, type ReactNode, useRef } from 'react';
import { TouchableOpacity, type ViewInstance } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { Bubble } from './Bubble';
import { holdMs, useBubble } from './useBubble';

export type VTRichTooltipProps = {
  content: ReactElement;
  disabled?: boolean;
  onPress?: () => void;
  children?: ReactNode;
};

const RichTooltip = ({ content, disabled = false, onPress, children }: VTRichTooltipProps) => {
  const anchor = useRef<ViewInstance>(null);
  const { shownAt, open, close, leaveSoon, followLayout } = useBubble(anchor, disabled);
  return (
    <>
      <TouchableOpacity
        activeOpacity={0.6}
        disabled={disabled}
        onPress={onPress}
        onLongPress={open}
        delayLongPress={holdMs}
        onPressOut={leaveSoon}
      >
        <VTView viewRef={anchor} onLayout={followLayout}>
          {children}
        </VTView>
      </TouchableOpacity>
      {shownAt ? (
        <Bubble anchor={shownAt} onClose={close}>
          {content}
        </Bubble>
      ) : null}
    </>
  );
};

export const VTRichTooltip = memo(RichTooltip);
