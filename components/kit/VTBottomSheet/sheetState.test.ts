import {
  closed,
  closingAllowed,
  defaultSheetProps,
  fallen,
  initialSheetState,
  risen,
  shown,
  updated,
} from './sheetState';
import type { BottomSheetProps } from './types';

const snapPoints = { portrait: [300], landscape: [200] };
const people: BottomSheetProps = { id: 'people', title: 'People', snapPoints };
const up = (props: BottomSheetProps) => risen(shown(initialSheetState, props));

test('a sheet shows exactly what it was opened with, whatever was written while it was closed', () => {
  const state = shown(updated(initialSheetState, { closeButtonText: 'Old' }), people);
  expect(state).toMatchObject({ status: 'opened', id: 'people', props: people });
  expect(state.props).toBe(people);
});

test('fields written later lie over the shown ones', () => {
  expect(updated(up(people), { title: 'Users' }).drawn).toEqual({ ...people, title: 'Users' });
});

test('a closing sheet slides down with its content, but its owner hears no more of it', () => {
  const closing = closed(up({ ...people, onChange: () => undefined }));
  expect(closing).toMatchObject({ status: 'closed', isHidden: false, id: 'people', props: defaultSheetProps });
  expect(closing.drawn.title).toBe('People');
  expect(fallen(closing)).toMatchObject({ isHidden: true, drawn: defaultSheetProps });
});

test('a sheet that the user may not close vanishes when hidden, and the refusal ends with it', () => {
  const refusing = updated(up(people), { isCloseable: false });
  expect(fallen(refusing)).toMatchObject({ status: 'opened', isHidden: false });
  expect(closed(refusing)).toMatchObject({ status: 'closed', isHidden: true, isCloseable: undefined });
});

test('a refusal set apart from the props outlasts the sheet', () => {
  expect(closed(closingAllowed(up(people), false)).isCloseable).toBe(false);
});

test('a sheet that was forced down rises again, even with the same snap points', () => {
  const down = fallen(updated(up(people), { isCloseable: false }));
  expect(shown(down, people).openings).toBeGreaterThan(down.openings);
  expect(shown(up(people), people).openings).toBe(up(people).openings);
});
