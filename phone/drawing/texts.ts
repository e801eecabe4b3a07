import type { TextMeasure } from '../screen/measure';
import { styleOf } from '../screen/spans';
import { isField, type PlacedView, type Props, type Span, type TextStyle } from '../screen/views';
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

/** Browsers can't leave out the middle of a line. */
const cutMiddle = ([span, ...others]: Span[], room: number, { measure }: TextMeasure): Span[] => {
  const text = span?.text;
  if (!span || text === undefined || others.length > 0) return span ? [span, ...others] : [];
  const fits = (words: string) => measure([{ ...span, text: words }], Infinity).width <= room;
  const without = (count: number) => {
    const start = Math.ceil((text.length - count) / 2);
    return `${text.slice(0, start)}…${text.slice(start + count)}`;
  };
  if (fits(text)) return [span];
  let count = 1;
  while (count < text.length && !fits(without(count))) count++;
  return [{ ...span, text: without(count) }];
};

const padding = (props: Props, ...names: string[]) =>
  Number(names.map(name => props[`padding${name}`]).find(value => value !== undefined)) || 0;

/** Android leaves room above the first line. */
export const textHtml = (view: PlacedView, spans: Span[], text: TextMeasure): string => {
  const { props } = view;
  const top = padding(props, 'Top', 'Vertical', '') + text.paddingOf(spans) / 2;
  const left = padding(props, 'Left', 'Start', 'Horizontal', '');
  const right = padding(props, 'Right', 'End', 'Horizontal', '');
  const isCutInside = props.numberOfLines === 1 && props.ellipsizeMode === 'middle';
  const shown = isCutInside ? cutMiddle(spans, view.box.width - left - right, text) : spans;
  // A field of one line has its text in the middle.
  const isLow = isField(view) && !props.multiline;
  const place = isLow ? 'top:0;bottom:0;display:flex;align-items:center' : `top:${top}px`;
  return `<div style="${place};left:${left}px;right:${right}px">${paragraphHtml(view, shown)}</div>`;
};
