// How the drawer stands, kept outside the store: a change redraws only who reads the changed field.
import { create } from 'zustand';
import { useShallow } from 'zustand/react/shallow';

export interface DrawerState {
  /** Tablets: the drawer beside the screens is unfolded. */
  isDrawerOpen: boolean;
  setIsDrawerOpen: (isDrawerOpen: boolean) => void;
  /** The focused screen needs the whole width. */
  isDrawerHidden: boolean;
  setIsDrawerHidden: (isDrawerHidden: boolean) => void;
}

const drawerState = create<DrawerState>()(set => ({
  isDrawerOpen: true,
  setIsDrawerOpen: isDrawerOpen => set({ isDrawerOpen }),
  isDrawerHidden: false,
  setIsDrawerHidden: isDrawerHidden => set({ isDrawerHidden }),
}));

export const useDrawerState = <Picked extends object>(pick: (state: DrawerState) => Picked): Picked =>
  drawerState(useShallow(pick));

export const useIsDrawerShown = (): boolean =>
  drawerState(({ isDrawerOpen, isDrawerHidden }) => isDrawerOpen && !isDrawerHidden);
