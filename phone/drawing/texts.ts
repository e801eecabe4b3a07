import type { TextMeasure } from '../screen/measure';
import { styleOf } from '../screen/spans';
import type { PlacedView, Props, Span, TextStyle } from '../screen/views';
import { colourOf, escapeHtml } from './css';

const lineHeight = ({ lineHeight: own, fontFamily = '' }: TextStyle) =>
  own ? `${own}px` : fontFamily.startsWith('Poppins') ? '1.4' : '1';

const spanHtml = (span: Span) => {
  if (span.text === undefined) return '';
  const { fontSize = 14, fontFamily, color } = span.style;
  const css = `font:${fontSize}px '${fontFamily}',sans-serif;line-height:inherit;color:${colourOf(color) ?? 'black'}`;
  return `<span style="${css}">${escapeHtml(span.text)}</span>`;
};

const clampTo = (lines: number) =>
  `display:-webkit-box;-webkit-line-clamp:${lines};-webkit-box-orient:vertical;overflow:hidden`;
const paragraphHtml = ({ props, box }: PlacedView, spans: Span[]) => {
  const first = styleOf(spans);
  const size = first.fontSize ?? 14;
  // What fits into one line here may miss it by a hair in the browser.
  const isOneLine = props.numberOfLines !== 1 && box.height < (first.lineHeight ?? size * 1.4) * 1.8;
  const css = [
    props.numberOfLines ? clampTo(props.numberOfLines) : '',
    `font-size:${size}px`,
    `line-height:${lineHeight(first)}`,
    `white-space:${isOneLine ? 'pre' : 'pre-wrap'}`,
    `text-align:${props.textAlign ?? 'left'}`,
  ];
  return `<p style="${css.join(';')}">${spans.map(spanHtml).join('')}</p>`;
};

const padding = (props: Props, ...names: string[]) =>
  Number(names.map(name => props[`padding${name}`]).find(value => value !== undefined)) || 0;

/** Android leaves room above the first line. */
export const textHtml = (view: PlacedView, spans: Span[], { paddingOf }: TextMeasure): string => {
  const { props } = view;
  const top = padding(props, 'Top', 'Vertical', '') + paddingOf(spans) / 2;
  const left = padding(props, 'Left', 'Start', 'Horizontal', '');
  const right = padding(props, 'Right', 'End', 'Horizontal', '');
  return `<div style="top:${top}px;left:${left}px;right:${right}px">${paragraphHtml(view, spans)}</div>`;
};
