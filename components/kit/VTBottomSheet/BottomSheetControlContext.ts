import { createContext, useContext } from 'react';
import type { AnySheetList, SnapPoints } from './types';

/** What a screen's own sheet shows; the id is its title. */
export type SheetData = {
  id: string;
  data: AnySheetList['data'];
  extraData?: unknown;
  snapPoints: SnapPoints;
};

/** Handed to the contents of a screen's own sheet; empty inside the app-wide one, so the same contents work in both. */
export type BottomSheetControls = {
  setBottomSheetData?: (data: SheetData) => void;
  toggleBottomSheet?: (action: 'open' | 'full_extend' | 'close') => void;
};

export const BottomSheetControlContext = createContext<BottomSheetControls>({});
export const useBottomSheetControlContext = (): BottomSheetControls => useContext(BottomSheetControlContext);
