import type { FlashListRef } from '@shopify/flash-list';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useEffect, useLayoutEffect, useState } from 'react';
import { AccessibilityInfo, Pressable, Text } from 'react-native';
import { notePress } from '@/components/kit/VTModal/secondPress';
import { coveredScreen } from '@/test/coveredScreen';
import { fromTheTop } from '@/test/fromTheTop';
import { useOpenRow } from './openRows';
import type { KeptPlaces } from './useKeptPlaces';
import { VTFlashList } from './VTFlashList';

// The toolkit's stand-in has no contents that could be deaf.
jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);

beforeEach(() => {
  jest.useFakeTimers();
  notePress(0, 0);
});
afterEach(() => jest.useRealTimers());

const long = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';

const Row = ({ name, isOpen }: { name: string; isOpen: boolean }) => {
  useOpenRow(name, isOpen);
  return <Text>{name}</Text>;
};

const open = (first: string, kept: Omit<KeptPlaces, 'choice'> = {}) => {
  const pressed: string[] = [];
  const list = (names: string, choice: string, opened?: string) => (
    <VTFlashList
      data={names.split('')}
      keptPlaces={{ choice: [choice], ...kept }}
      keyExtractor={name => name}
      renderItem={({ item }) => (
        <Pressable onPress={() => pressed.push(item)}>
          <Row name={item} isOpen={item === opened} />
        </Pressable>
      )}
    />
  );
  const { rerender } = render(list(first, 'all'));
  const show = (names: string, choice = 'all', opened?: string) => rerender(list(names, choice, opened));
  const press = (name: string) => fireEvent.press(screen.getByText(name));
  return { pressed, show, press };
};

const inOrder = () => fromTheTop(/^.$/).join('');
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('rows keep their places when others come, change and go; another choice has its own order', () => {
  const { show } = open('ABC');
  show('NCBA');
  expect(inOrder()).toBe('ABCN');
  show('MNCA');
  expect(inOrder()).toBe('ACNM');
  pass(60_000);
  expect(inOrder()).toBe('ACNM');
  show('MNCA', 'sorted');
  expect(inOrder()).toBe('MNCA');
});

test('rows return to their own order once nobody has touched the list for a while', () => {
  const { show } = open('ABC', { isOrdered: true });
  pass(10_000);
  notePress(0, 0);
  show('NABC');
  pass(4500);
  expect(inOrder()).toBe('ABCN');
  notePress(0, 0);
  pass(4500);
  expect(inOrder()).toBe('ABCN');
  pass(3000);
  expect(inOrder()).toBe('NABC');
});

test.each([
  ['one of those in view stands open', {}, 'B'],
  ['some are selected', { hasSelection: true }, undefined],
])('while %s, rows stay until a minute after the last touch', (_, kept, opened) => {
  const { show } = open('ABC', { isOrdered: true, ...kept });
  pass(10_000);
  notePress(0, 0);
  show('NABC', 'all', opened);
  pass(55_000);
  expect(inOrder()).toBe('ABCN');
  pass(10_000);
  expect(inOrder()).toBe('NABC');
});

test('a row that closes again is no longer read', () => {
  const { show } = open('ABC', { isOrdered: true });
  show('NABC', 'all', 'B');
  pass(20_000);
  expect(inOrder()).toBe('ABCN');
  show('NABC');
  pass(3000);
  expect(inOrder()).toBe('NABC');
});

const scrollBy = (height: number) => (list: FlashListRef<string>) => (list.getAbsoluteLastScrollOffset = () => height);

test.each<[string, (list: FlashListRef<string>) => void, string, Partial<KeptPlaces>]>([
  ['comes a moment later takes its place', () => pass(1000), 'NABC', {}],
  ['comes after another touch waits at the end', () => (pass(1000), notePress(0, 0)), 'ABCN', {}],
  ['comes much later waits at the end', () => pass(6000), 'ABCN', {}],
  ['comes to a list that a finger has moved a little takes its place', scrollBy(10), 'NABC', {}],
  ['comes to a list that was scrolled down waits at the end', scrollBy(400), 'ABCN', {}],
  ['comes there, but may be made by hand, takes its place', scrollBy(400), 'NABC', { areMadeByHand: true }],
])('back from another screen, a row that %s', (_, wait, order, kept) => {
  let show: (names: string) => void = () => {};
  const rows = createRef<FlashListRef<string>>();
  const List = () => {
    const [names, setNames] = useState('ABC');
    useEffect(() => {
      show = now => act(() => setNames(now));
    }, []);
    return (
      <VTFlashList
        flatListRef={rows}
        data={names.split('')}
        keptPlaces={{ choice: [], isOrdered: true, ...kept }}
        keyExtractor={name => name}
        renderItem={({ item }) => <Text>{item}</Text>}
      />
    );
  };
  const list = coveredScreen(<List />);
  render(list.screen);
  list.show(false);
  pass(10_000);
  notePress(0, 0);
  list.show(true);
  wait(rows.current!);
  show('NABC');
  pass(100);
  expect(inOrder()).toBe(order);
});

test('rows that are read aloud stay: nobody touches them', async () => {
  const reader = jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const { show } = open('ABC', { isOrdered: true });
  show('NABC');
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(inOrder()).toBe('ABCN');
  reader.mockRestore();
});

test('a press that was on its way when rows in view moved counts for nothing; the next one does', () => {
  const { show, press, pressed } = open('ABC');
  pass(10_000);
  show('BC');
  press('B');
  expect(pressed).toEqual([]);
  pass(600);
  press('B');
  expect(pressed).toEqual(['B']);
});

test('a row that tells its size when it has gone breaks nothing', () => {
  let tellAtOnce = () => {};
  const AfterDrawing = () => {
    useLayoutEffect(() => tellAtOnce());
    return null;
  };
  const list = (names: string) => (
    <>
      <VTFlashList data={names.split('')} renderItem={({ item }) => <Text>{item}</Text>} />
      <AfterDrawing />
    </>
  );
  const { rerender } = render(list('ABC'));
  let row: ReturnType<typeof screen.getByText> | null = screen.getByText('C');
  while (row && !row.props.onLayout) row = row.parent;
  const tellSize = row?.props.onLayout as (event: object) => void;
  tellAtOnce = () => tellSize({ nativeEvent: { layout: { x: 0, y: 0, width: 10, height: 99 } } });
  expect(() => rerender(list('A'))).not.toThrow();
  expect(tellAtOnce).not.toThrow();
});

test.each([
  ['new rows come', 'ABC', 'NABC'],
  ['rows out of view go', long, long.slice(0, -1)],
])('presses count at once when only %s', (_, first, then) => {
  const { show, press, pressed } = open(first);
  pass(10_000);
  show(then);
  press('B');
  expect(pressed).toEqual(['B']);
});
