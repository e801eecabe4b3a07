// Browsers only know how to cut the end of a line.
import { StyleSheet, Text, type TextStyle } from 'react-native';
import type { CutText } from './cutText.types';

const endLength = 8;
const longestEnd = 14;
// Shorter texts find room nearly everywhere and do without the extra elements.
const shortText = 20;

/** The last words of a text, or the last letters when its last word is too long. */
export const endOf = (text: string): string => {
  const from = text.length - endLength;
  const wordStart = text.lastIndexOf(' ', from) + 1;
  if (text.length - wordStart <= longestEnd) return text.slice(wordStart);
  return text.slice(text.indexOf(' ', from) + 1 || from);
};

/** The end stands apart and always shows: in names of machines it makes the difference. */
const halves = (text: string) => {
  const end = endOf(text);
  return (
    <>
      <Text numberOfLines={1} style={styles.start}>
        {text.slice(0, text.length - end.length)}
      </Text>
      <Text style={styles.end}>{end}</Text>
    </>
  );
};

export const cutText: CutText = (content, { numberOfLines, ellipsizeMode }) => {
  if (typeof content !== 'string') return { content };
  // Browsers only cut the end of a line. Written from right to left, a line ends at the start of the text. The mark at
  // the end keeps a final full stop in its place.
  if (ellipsizeMode === 'head') return { content: `${content}\u200e`, look: styles.toTheLeft };
  const isLongLine = numberOfLines === 1 && content.length > shortText;
  return ellipsizeMode === 'middle' && isLongLine ? { content: halves(content), look: styles.line } : { content };
};

const styles = StyleSheet.create({
  toTheLeft: { writingDirection: 'rtl', textAlign: 'left' },
  line: { display: 'flex', flexDirection: 'row' } as TextStyle,
  // Blanks where the two meet stay.
  start: { flexShrink: 1, whiteSpace: 'pre' } as TextStyle,
  end: { flexShrink: 0, whiteSpace: 'pre' } as TextStyle,
});
