// The box under the finger. Built from nodes: names and values come from outside and must never be read as markup.
export interface TipRow {
  colour?: string;
  name: string;
  value: string;
}

const node = (tag: string, className: string, text?: string) => {
  const element = document.createElement(tag);
  element.className = className;
  if (text !== undefined) element.textContent = text;
  return element;
};

export const tipBox = (title: string, rows: readonly TipRow[]): HTMLElement => {
  const box = node('div', 'tip');
  if (title) box.append(node('div', 'quiet small', title));
  for (const { colour, name, value } of rows) {
    const row = node('div', 'row');
    if (colour) {
      const dot = node('i', 'dot');
      // A colour and nothing else: a background may also be a picture, which would be loaded from anywhere.
      dot.style.backgroundColor = colour;
      row.append(dot);
    }
    row.append(node('span', '', name), node('b', '', value));
    box.append(row);
  }
  return box;
};

type Size = { contentSize: [number, number]; viewSize: [number, number] };

/** Above the finger where there is room, else beside it, and never outside the chart. */
const besideFinger = (
  [x, y]: [number, number],
  _params: unknown,
  _element: unknown,
  _rect: unknown,
  { contentSize, viewSize }: Size,
): [number, number] => {
  const [width, height] = contentSize;
  const left = Math.min(Math.max(4, x - width / 2), Math.max(4, viewSize[0] - width - 4));
  if (y - height >= 20) return [left, Math.max(4, y - height - 36)];
  const toSide = x + 28 + width <= viewSize[0] ? x + 28 : Math.max(4, x - 28 - width);
  return [toSide, Math.min(Math.max(4, y - height / 2), Math.max(4, viewSize[1] - height - 4))];
};

export const tooltipLook = {
  backgroundColor: 'rgba(255,255,255,0.96)',
  borderColor: '#dfe3e8',
  borderWidth: 1,
  padding: [8, 10],
  extraCssText: 'border-radius:8px;box-shadow:0 4px 16px rgba(32,33,36,.14);',
  transitionDuration: 0,
  confine: true,
  position: besideFinger,
} as const;
