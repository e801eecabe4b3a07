// The box under the finger belongs to one finger on this chart. The library leaves it open when a touch goes elsewhere,
// moves it along with two fingers, and loses it when the chart is drawn anew.
import type { Chart } from './echarts';

interface Tip {
  /** Shows the readings at the same place again after the chart was drawn anew. */
  renew: () => void;
  /** Moves the box to another place than the touched one. */
  moveTo: (x: number, y: number) => void;
  hide: () => void;
  close: () => void;
}

export const keepTip = (chart: Chart): Tip => {
  const element = chart.getDom();
  const quit = new AbortController();
  let spot: { x: number; y: number } | null = null;
  let isLeft = false;

  chart.getZr().on('mousemove', ({ offsetX, offsetY }) => {
    spot = { x: offsetX, y: offsetY };
  });
  chart.getZr().on('globalout', () => {
    spot = null;
  });

  const hide = () => {
    if (!spot) return;
    spot = null;
    chart.dispatchAction({ type: 'hideTip' });
    chart.dispatchAction({ type: 'updateAxisPointer', currTrigger: 'leave' });
  };

  // Hides the box while several fingers pinch or the page scrolls. It comes back with the next single touch.
  const leave = () => {
    isLeft = true;
    hide();
  };
  const oneFinger = (event: TouchEvent) => {
    if (event.touches.length > 1) leave();
    else if (event.type === 'touchstart') isLeft = false;
    if (isLeft) event.stopPropagation();
  };
  const elsewhere = ({ target }: Event) => {
    if (!(target instanceof Node && element.contains(target))) hide();
  };

  const options = { capture: true, passive: true, signal: quit.signal };
  for (const kind of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const)
    element.addEventListener(kind, oneFinger, options);
  // The browser has taken the finger over for scrolling.
  element.addEventListener('pointercancel', leave, options);
  document.addEventListener('pointerdown', elsewhere, options);

  const renew = () => {
    if (spot) chart.dispatchAction({ type: 'showTip', ...spot });
  };

  return {
    renew,
    hide,
    moveTo: (x, y) => {
      spot = { x, y };
      renew();
    },
    close: () => quit.abort(),
  };
};
