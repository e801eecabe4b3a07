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

// The library's tooltip only knows the pointer of a mouse here. A held finger counts as one, and its end is no press.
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
