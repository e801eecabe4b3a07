/*
 * Checks that the list jumps to the top when the path in the store changes, and stays put when a
 * covered screen is shown again. A fake list records the scroll calls, and a pressable text puts
 * the page to sleep and wakes it through Suspense.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactNode, type Ref, Suspense, useImperativeHandle, useState } from 'react';
import { Text } from 'react-native';
import { type AssetListNode, MergedAssetListActions } from '@/features/device/assets/public';
import { renderInApp } from '@/test/render';
import { useListScrolling } from './useListScrolling';

const scrollToOffset = jest.fn();

/**
 * Offers only the one method that the test counts.
 */
const List = ({ ref }: { ref: Ref<FlashListRef<AssetListNode>> }) => {
  useImperativeHandle(ref, () => ({ scrollToOffset }) as unknown as FlashListRef<AssetListNode>);
  return null;
};

const Page = () => <List ref={useListScrolling(false).list} />;

/**
 * Never resolves, so the page sleeps until isAsleep turns false.
 */
const forever = new Promise(() => {});

/** How phones put a screen to sleep while another covers it. */
const Sleeping = ({ isAsleep, children }: { isAsleep: boolean; children: ReactNode }) => {
  if (isAsleep) throw forever;
  return children;
};

const Screen = () => {
  const [isCovered, setIsCovered] = useState(false);
  return (
    <>
      <Text onPress={() => setIsCovered(before => !before)}>Other screen</Text>
      <Suspense>
        <Sleeping isAsleep={isCovered}>
          <Page />
        </Sleeping>
      </Suspense>
    </>
  );
};

it('scrolls to the top at another level, but not when the screen wakes', () => {
  const { dispatch } = renderInApp(<Screen />);
  fireEvent.press(screen.getByText('Other screen'));
  // Forgets calls from mounting and covering, so that only those from the waking count.
  scrollToOffset.mockClear();
  fireEvent.press(screen.getByText('Other screen'));
  expect(scrollToOffset).not.toHaveBeenCalled();
  act(() => dispatch(MergedAssetListActions.assetListSetCurrentFQDGPath('/plant')));
  expect(scrollToOffset).toHaveBeenCalledTimes(1);
});
