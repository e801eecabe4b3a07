// A browser gives a press to what lies under the finger when it is lifted. A layer that came up meanwhile would
// swallow it, so the layer waits for the finger.
const withoutClickMs = 100;

let isPressed = false;
let timer: ReturnType<typeof setTimeout> | undefined;
const waiting = new Set<() => void>();

const press = () => {
  clearTimeout(timer);
  isPressed = true;
};

const release = () => {
  clearTimeout(timer);
  isPressed = false;
  const layers = [...waiting];
  waiting.clear();
  layers.forEach(show => show());
};

// The click follows at once, but not after a drag or a scroll.
const lift = () => {
  clearTimeout(timer);
  timer = setTimeout(release, withoutClickMs);
};

if (typeof document !== 'undefined') {
  document.addEventListener('pointerdown', press, true);
  document.addEventListener('click', release, true);
  for (const end of ['pointerup', 'pointercancel']) document.addEventListener(end, lift, true);
}

/** Shows a layer at once or when the finger is off the screen. Gives back how to call it off. */
export const afterPress = (show: () => void): (() => void) => {
  if (isPressed) waiting.add(show);
  else show();
  return () => void waiting.delete(show);
};
