import { createRef } from 'react';
import type { BottomSheetHandle } from './types';

/** The one sheet that lies over every screen; empty until the root layout has mounted it. */
export const bottomSheetRef = createRef<BottomSheetHandle>();
