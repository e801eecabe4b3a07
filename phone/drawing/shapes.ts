import type { Props, View } from '../screen/views';
import { colourOf, escapeHtml } from './css';

const elements: Record<string, string> = {
  RNSVGPath: 'path',
  RNSVGGroup: 'g',
  RNSVGCircle: 'circle',
  RNSVGRect: 'rect',
  RNSVGLine: 'line',
  RNSVGEllipse: 'ellipse',
};
const attributes = ['d', 'cx', 'cy', 'r', 'rx', 'ry', 'x', 'y', 'width', 'height', 'x1', 'x2', 'y1', 'y2'];

interface Brush {
  type: number;
  payload?: number;
}
const currentColour = 2;
const paintOf = (value: unknown) => {
  if (typeof value !== 'object' || value === null) return colourOf(value);
  const { type, payload } = value as Brush;
  return type === currentColour ? 'currentColor' : colourOf(payload);
};

const attributesOf = (props: Props) => {
  const { fill, stroke, strokeWidth, matrix, propList } = props;
  const given = attributes.filter(name => props[name] != null && typeof props[name] !== 'object');
  return [
    ...given.map(name => `${name}="${escapeHtml(props[name])}"`),
    Array.isArray(propList) && propList.includes('fill') && `fill="${paintOf(fill) ?? 'none'}"`,
    paintOf(stroke) && `stroke="${paintOf(stroke)}" stroke-width="${strokeWidth ?? 1}"`,
    Array.isArray(matrix) && `transform="matrix(${matrix.join(' ')})"`,
  ]
    .filter(Boolean)
    .join(' ');
};
const shapeHtml = ({ view, props, children }: View): string => {
  const inside = children.map(shapeHtml).join('');
  const element = elements[view];
  return element ? `<${element} ${attributesOf(props)}>${inside}</${element}>` : inside;
};

export const svgHtml = ({ props, children }: View): string => {
  const { minX = 0, minY = 0, vbWidth, vbHeight, color, tintColor } = props;
  const box = vbWidth ? `viewBox="${[minX, minY, vbWidth, vbHeight].join(' ')}"` : '';
  const style = `color:${colourOf(color ?? tintColor) ?? 'black'}`;
  return `<svg ${box} width="100%" height="100%" style="${style}">${children.map(shapeHtml).join('')}</svg>`;
};
