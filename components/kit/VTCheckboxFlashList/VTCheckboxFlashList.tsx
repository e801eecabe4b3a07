import { memo, type Ref, useCallback, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTFlashList, type VTFlashListProps } from '@/components/kit/VTFlashList/VTFlashList';
import { VTView } from '@/components/kit/VTView/VTView';
import { afterPress, firstCheckedIds, type ItemId, matchingItems } from './checkedIds';

export type VTCheckboxFlashListHandle = { clearSelection: () => void };

export type VTCheckboxFlashListProps<Item extends { id: ItemId }> = {
  data: readonly Item[];
  textDisplayFn: (item: Item) => string;
  maxCount: number;
  initialCheckedIds?: Item['id'][];
  onSelectionChange: (ids: Item['id'][]) => void;
  searchTerm?: string;
  itemViewStyle?: StyleProp<ViewStyle>;
  flashListProps?: Partial<Omit<VTFlashListProps<Item>, 'data' | 'renderItem' | 'extraData' | 'searchedText'>>;
  ref?: Ref<VTCheckboxFlashListHandle>;
};

export const VTCheckboxFlashList = <Item extends { id: ItemId }>(props: VTCheckboxFlashListProps<Item>) => {
  const { data, textDisplayFn, maxCount, searchTerm, itemViewStyle, flashListProps, ref } = props;
  const [checked, setChecked] = useState<Item['id'][]>(() => firstCheckedIds(props.initialCheckedIds, maxCount));
  // Two presses may come before the next drawing: each must build on the one before it.
  const selection = useRef(checked);
  const latest = useLatestRef({ maxCount, report: props.onSelectionChange });

  const change = useCallback(
    (next: Item['id'][]) => {
      selection.current = next;
      setChecked(next);
      latest.current.report(next);
    },
    [latest],
  );

  useEffect(() => {
    latest.current.report(selection.current);
  }, [latest]);
  useImperativeHandle(ref, () => ({ clearSelection: () => change([]) }), [change]);

  const press = useCallback(
    (id: ItemId) => {
      const next = afterPress<Item['id']>(selection.current, id, latest.current.maxCount);
      if (next !== selection.current) change(next);
    },
    [change, latest],
  );

  const visible = useMemo(() => matchingItems(data, textDisplayFn, searchTerm), [data, textDisplayFn, searchTerm]);
  const rows = useMemo(
    () => ({ checked: new Set<ItemId>(checked), isFull: checked.length >= maxCount }),
    [checked, maxCount],
  );

  return (
    <VTFlashList<Item>
      keyExtractor={keyOf}
      {...flashListProps}
      data={visible}
      searchedText={searchTerm}
      extraData={rows}
      renderItem={({ item }) => {
        const isChecked = rows.checked.has(item.id);
        return (
          <CheckRow
            id={item.id}
            text={textDisplayFn(item)}
            isChecked={isChecked}
            isDisabled={!isChecked && rows.isFull}
            onPress={press}
            style={itemViewStyle}
          />
        );
      }}
    />
  );
};

const keyOf = (item: { id: ItemId }) => String(item.id);

type CheckRowProps = {
  id: ItemId;
  text: string;
  isChecked: boolean;
  isDisabled: boolean;
  onPress: (id: ItemId) => void;
  style?: StyleProp<ViewStyle>;
};

const CheckRow = memo(({ id, text, isChecked, isDisabled, onPress, style }: CheckRowProps) => (
  <VTView style={style}>
    <VTCheckbox
      value={isChecked}
      disabled={isDisabled}
      text={text}
      onValueChange={() => onPress(id)}
      viewStyle={rowStyle}
    />
  </VTView>
));

const rowStyle = { alignSelf: 'stretch' } as const;
