// The one sheet of the whole app, mounted once above every screen.
import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { VTBugsnag } from '@/core/logging/bugsnag';
import {
  closed,
  closingAllowed,
  defaultSheetProps,
  fallen,
  initialSheetState,
  risen,
  type SheetState,
  shown,
  updated,
} from './sheetState';
import { bottomSheetStyles } from './styles';
import type { BottomSheetHandle, SheetMethods } from './types';
import { VTBottomSheet } from './VTBottomSheet';

// Calls made together in one handler take effect before the sheet rises.
const openingWaitMs = 10;
const noRows = { data: [], renderItem: () => null };

// The first screen has no sheet, and must not wait for this one.
const mountingWaitMs = 1000;

const useMountedLater = () => {
  const [isMounted, setIsMounted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsMounted(true), mountingWaitMs);
    return () => clearTimeout(timer);
  }, []);
  return isMounted;
};

export const VTBottomSheetController = ({ ref }: { ref: Ref<BottomSheetHandle> }) => {
  const [state, setState] = useState(initialSheetState);
  const latest = useRef(state);
  const sheetRef = useRef<SheetMethods>(null);
  const isRising = useRef(false);
  const insets = useSafeAreaInsets();
  const isLandscape = useOrientation() === 'LANDSCAPE';

  const change = useCallback((next: SheetState) => {
    latest.current = next;
    setState(next);
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      showBottomSheet: props => change(shown(latest.current, props)),
      hideBottomSheet: () => change(closed(latest.current)),
      updateProps: props => change(updated(latest.current, props)),
      allowClose: isAllowed => change(closingAllowed(latest.current, isAllowed)),
      getRef: () => sheetRef,
      get id() {
        return latest.current.id;
      },
      get state() {
        return latest.current.status;
      },
    }),
    [change],
  );

  const { status, openings } = state;
  const { snapPoints } = state.props;
  useEffect(() => {
    if (status === 'closed') {
      sheetRef.current?.close();
      return;
    }
    isRising.current = true;
    const timer = setTimeout(() => {
      isRising.current = false;
      try {
        VTHapticFeedback.tap();
        change(risen(latest.current));
        sheetRef.current?.snapToIndex(0);
      } catch (error) {
        VTBugsnag.notify('Unable to open bottom sheet with error:', error);
      }
    }, openingWaitMs);
    return () => {
      isRising.current = false;
      clearTimeout(timer);
    };
  }, [status, snapPoints, openings, change]);

  const settle = (index: number) => {
    // This is the end of the previous sheet, while the next one is about to open: ignore it.
    if (index === -1 && isRising.current) return;
    const { onChange } = latest.current.props;
    if (index === -1) {
      if (latest.current.status === 'opened' && latest.current.isCloseable === false)
        console.warn('Bottom sheet cannot be closed');
      change(fallen(latest.current));
    }
    onChange?.(index);
  };

  const isMountedUnasked = useMountedLater();
  if (!isMountedUnasked && openings === 0) return null;

  const { drawn } = state;
  // A sheet without content shows a spinner. A closed sheet gets an empty list instead, or the spinner would turn
  // unseen.
  const list = drawn === defaultSheetProps ? undefined : (drawn.flatListData ?? noRows);
  const sides = isLandscape ? { marginStart: insets.left, marginEnd: insets.right } : null;
  return (
    <VTBottomSheet
      {...drawn}
      sheetRef={sheetRef}
      flatListData={list}
      isCloseable={state.isCloseable !== false}
      isAboutToRise={status === 'opened'}
      disableBackDrop={state.isHidden || drawn.disableBackDrop}
      containerStyle={[sides, state.isHidden ? bottomSheetStyles.hidden : drawn.containerStyle]}
      onChange={settle}
    />
  );
};
