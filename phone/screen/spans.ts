import type { Props, Span, TextStyle, View } from './views';

const names = [
  'fontFamily',
  'fontSize',
  'lineHeight',
  'letterSpacing',
  'includeFontPadding',
  'textTransform',
  'color',
] as const;

const ownStyle = (props: Props): TextStyle =>
  Object.fromEntries(names.flatMap(name => (props[name] == null ? [] : [[name, props[name]]])));

/** The pieces of a text, each with the style that it inherits. */
export const spansOf = ({ props, children }: View, inherited: TextStyle = {}): Span[] => {
  const style = { ...inherited, ...ownStyle(props) };
  return children.flatMap((child): Span[] => {
    if (child.view === 'RCTRawText') {
      const { text = '' } = child.props;
      return [{ style, text: style.textTransform === 'uppercase' ? text.toUpperCase() : text }];
    }
    if (child.view.endsWith('Text')) return spansOf(child, style);
    return [{ width: Number(child.props.width) || 0, height: Number(child.props.height) || 0 }];
  });
};

export const styleOf = (spans: Span[] = []): TextStyle =>
  spans.flatMap(span => (span.text === undefined ? [] : [span.style]))[0] ?? {};

export const textOf = (view: View): string => (view.spans ?? spansOf(view)).map(({ text = '' }) => text).join('');
