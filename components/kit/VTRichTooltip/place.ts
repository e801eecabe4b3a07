// Where the bubble of an anchor goes. All positions are measured in the window.
export type Box = { x: number; y: number; width: number; height: number };
type BubbleSide = 'top' | 'bottom';

const gap = 25;
const edge = 10;

// Near the top of the screen there is no room above the anchor.
export const sideFor = (anchor: Pick<Box, 'y' | 'height'>, screenHeight: number): BubbleSide =>
  anchor.y + anchor.height / 2 < screenHeight / 4 ? 'bottom' : 'top';

// Centred on the anchor, and moved sideways as far as the layer's edges ask for.
export const placeOf = (anchor: Box, side: BubbleSide, layer: Box, bubble: Pick<Box, 'width' | 'height'>) => {
  const centred = anchor.x - layer.x + (anchor.width - bubble.width) / 2;
  const top = anchor.y - layer.y;
  return {
    left: Math.max(edge, Math.min(centred, layer.width - bubble.width - edge)),
    top: side === 'bottom' ? top + anchor.height + gap : top - gap - bubble.height,
  };
};
