import { cloneElement, type ReactElement } from 'react';
import type { StyleProp, TouchableOpacityProps, ViewProps, ViewStyle } from 'react-native';

type Anchor = ReactElement<TouchableOpacityProps & ViewProps>;
type HeldAnchorProps = {
  anchor: Anchor;
  style?: StyleProp<ViewStyle>;
  onHoverIn?: () => void;
  onHoverOut?: () => void;
};

const noAction = () => undefined;

// In a browser the library's tooltip only reacts to a mouse. Here a held finger counts as a mouse over the anchor, and
// lifting it doesn't count as a press.
const HeldAnchor = ({ anchor, onHoverIn, onHoverOut }: HeldAnchorProps) =>
  cloneElement(anchor, {
    onTouchStart: onHoverIn,
    onTouchEnd: onHoverOut,
    onTouchCancel: onHoverOut,
    onLongPress: noAction,
    delayLongPress: 500,
  });

export const heldAnchor = (child: ReactElement) => {
  const anchor = child as Anchor;
  return <HeldAnchor anchor={anchor} style={anchor.props.style} />;
};
