// A recycling list draws its rows in any order and puts each where it belongs.
import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

const topOf = (node: ReactTestInstance | null): number => {
  const { top, position } = StyleSheet.flatten(node?.props.style) ?? {};
  return position === 'absolute' && typeof top === 'number' ? top : topOf(node!.parent);
};

/** The texts of the list's rows that fit, as people read them. */
export const fromTheTop = (text: RegExp): string[] =>
  screen
    .getAllByText(text)
    .map(node => ({ text: String(node.props.children), top: topOf(node) }))
    .sort((one, other) => one.top - other.top)
    .map(row => row.text);
