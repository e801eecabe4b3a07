import { useState } from 'react';
import Markdown, { MarkdownIt } from 'react-native-markdown-display';
import { VTText } from '@/components/kit/VTText/VTText';
import { makeMarkdownStyles } from './markdownStyles';
import { pictureRule } from './pictureRule';

export { mockMarkdown } from './mockMarkdown';

export type VTMarkdownTextProps = { content: string };

// Definitions of links take ever longer the more there are, and nobody writes them to us.
const parser = MarkdownIt({ typographer: true }).disable('reference');

const rules = { image: pictureRule };

/** Some texts cost the parser the square of their length: a longer one is shown as it is written. */
const longestParsed = 10_000;

// The texts come from outside: nothing but the web and mail may be opened from them.
const mayOpen = (address: string): boolean => /^(https?|mailto):/i.test(address);

export const VTMarkdownText = ({ content }: VTMarkdownTextProps) => {
  const [styles] = useState(makeMarkdownStyles);
  if (content.length > longestParsed) return <VTText disableTrim>{content}</VTText>;
  return (
    <Markdown style={styles} rules={rules} markdownit={parser} onLinkPress={mayOpen}>
      {content}
    </Markdown>
  );
};
