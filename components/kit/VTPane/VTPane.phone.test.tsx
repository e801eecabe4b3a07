import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { countNativeViewsAround } from '@/test/nativeViews';
import { VTPane } from './VTPane';

const pane = () => screen.root;
const chart = <Text>Chart</Text>;

it('keeps the size of what it hides: without one, an iPhone drops the pages inside', () => {
  const { rerender } = render(<VTPane isShown>{chart}</VTPane>);
  fireEvent(pane(), 'layout', { nativeEvent: { layout: { x: 0, y: 90, width: 400, height: 700 } } });
  rerender(<VTPane isShown={false}>{chart}</VTPane>);
  expect(StyleSheet.flatten(pane().props.style)).toMatchObject({ top: 90, width: 400, height: 700 });
  expect(StyleSheet.flatten(pane().props.style).display).not.toBe('none');
  expect(screen.queryByText('Chart')).toBeNull();
});

it('hides its contents where they are: moved to another view, pages and maps would leave the window', () => {
  const { rerender } = render(<VTPane isShown>{chart}</VTPane>);
  const before = countNativeViewsAround(screen.getByText('Chart'));
  rerender(<VTPane isShown={false}>{chart}</VTPane>);
  expect(countNativeViewsAround(screen.getByText('Chart', { includeHiddenElements: true }))).toBe(before);
});
