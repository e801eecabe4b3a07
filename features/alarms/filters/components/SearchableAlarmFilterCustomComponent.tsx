import { useAppSelector } from '@/core/store';
import { selectAlarmList } from '../../selectors';
import { SearchableRows } from '../../sheets/SearchableRows';
import { useAlarmFilterContext } from '../context';
import type { FilterOption } from '../options';
import { MultiSelectAlarmBottomSheetItem, type OptionFilterKey } from './OptionRow';

interface SearchableAlarmFilterProps {
  filterKey: OptionFilterKey;
  options: readonly FilterOption[];
  testID: string;
}

const labelOf = ({ label }: FilterOption) => label;

export const SearchableAlarmFilterCustomComponent = ({ filterKey, options, testID }: SearchableAlarmFilterProps) => {
  const { modifyFilter, toggleBottomSheet } = useAlarmFilterContext();
  const chosen = useAppSelector(selectAlarmList).alarmFilters[filterKey];
  const tickAll = (visible: readonly FilterOption[], isTicked: boolean) => {
    const values = new Set(visible.map(({ value }) => value));
    const others = chosen.filter(value => !values.has(value));
    modifyFilter(filterKey, isTicked ? [...others, ...values] : others);
  };
  return (
    <SearchableRows
      items={options}
      textOf={labelOf}
      chosen={chosen}
      onAll={tickAll}
      expandSheet={() => toggleBottomSheet('full_extend')}
      renderRow={option => (
        <MultiSelectAlarmBottomSheetItem
          filterKey={filterKey}
          option={option}
          chosen={chosen}
          numberOfLines={filterKey === 'modifiedByUserNames' ? 2 : 1}
        />
      )}
      testID={`${testID}/SEARCH_BAR`}
    />
  );
};
