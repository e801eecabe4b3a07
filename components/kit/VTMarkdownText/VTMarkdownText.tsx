import { useState } from 'react';
import Markdown from 'react-native-markdown-display';
import { makeMarkdownStyles } from './markdownStyles';

export { mockMarkdown } from './mockMarkdown';

export type VTMarkdownTextProps = { content: string };

export const VTMarkdownText = ({ content }: VTMarkdownTextProps) => {
  const [styles] = useState(makeMarkdownStyles);
  return <Markdown style={styles}>{content}</Markdown>;
};
