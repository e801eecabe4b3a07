// What the app-wide sheet holds and how each call changes it; the component only draws it.
import type { BottomSheetProps } from './types';

export type SheetState = {
  status: 'closed' | 'opened';
  props: BottomSheetProps;
  /** Outlives the shown props while a closing sheet slides down, so that it doesn't empty on the way. */
  drawn: BottomSheetProps;
  /** Only false refuses closing by the user. */
  isCloseable: boolean | undefined;
  isHidden: boolean;
  isDown: boolean;
  /** Grows when a sheet that lies down has to rise again, though its snap points are the same ones. */
  openings: number;
  id: string | undefined;
};

const noHeight = Number.MIN_VALUE;
export const defaultSheetProps: BottomSheetProps = {
  title: '',
  snapPoints: { portrait: [noHeight], landscape: [noHeight] },
};

export const initialSheetState: SheetState = {
  status: 'closed',
  props: defaultSheetProps,
  drawn: defaultSheetProps,
  isCloseable: undefined,
  isHidden: true,
  isDown: true,
  openings: 0,
  id: undefined,
};

const withProps = (state: SheetState, props: BottomSheetProps): SheetState => ({
  ...state,
  props,
  drawn: state.status === 'opened' ? props : state.drawn,
  isCloseable: props.isCloseable === state.props.isCloseable ? state.isCloseable : props.isCloseable,
});

export const shown = (state: SheetState, props: BottomSheetProps): SheetState => ({
  ...withProps({ ...state, status: 'opened' }, props),
  id: props.id,
  openings: state.isDown ? state.openings + 1 : state.openings,
});

/** A sheet that the user may not close vanishes at once; every other one slides away with its content. */
export const closed = (state: SheetState): SheetState => {
  if (state.status === 'closed') return state;
  const isHidden = state.isHidden || state.isCloseable === false;
  const next = withProps({ ...state, status: 'closed', isHidden }, defaultSheetProps);
  return state.isDown ? { ...next, drawn: defaultSheetProps } : next;
};

export const updated = (state: SheetState, props: Partial<BottomSheetProps>): SheetState =>
  withProps(state, { ...state.props, ...props });

export const closingAllowed = (state: SheetState, isCloseable: boolean): SheetState => ({ ...state, isCloseable });

export const risen = (state: SheetState): SheetState => ({ ...state, isHidden: false, isDown: false });

/** The sheet has reached the bottom. One that refuses closing counts as opened until its owner hides it. */
export const fallen = (state: SheetState): SheetState => {
  const down = { ...state, isDown: true };
  if (state.status === 'closed') return { ...down, isHidden: true, drawn: defaultSheetProps };
  return state.isCloseable === false ? down : closed({ ...down, isHidden: true });
};
