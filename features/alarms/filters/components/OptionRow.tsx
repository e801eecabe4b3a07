import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { AlarmsFilterScreenComponentsTestIDs } from '../../testIds';
import { useAlarmFilterContext } from '../context';
import type { FilterOption } from '../options';

export type OptionFilterKey = 'severities' | 'statuses' | 'modifiedByUserNames' | 'subOrgUUIDs';

interface OptionRowProps {
  filterKey: OptionFilterKey;
  option: FilterOption;
  chosen: readonly string[];
  numberOfLines?: number;
}

/** One choice of a filter: ticked at once. */
export const MultiSelectAlarmBottomSheetItem = ({ filterKey, option, chosen, numberOfLines }: OptionRowProps) => {
  const { modifyFilter } = useAlarmFilterContext();
  const { label, value } = option;
  const tick = (isTicked: boolean) => {
    const others = chosen.filter(entry => entry !== value);
    modifyFilter(filterKey, isTicked ? [...others, value] : others);
  };
  return (
    <SelectBottomSheetItem
      text={label}
      isSelected={chosen.includes(value)}
      onButtonPress={tick}
      selectionType={SelectionType.CHECK_BOX}
      numberOfLines={numberOfLines}
      testID={convertToUpperCaseAndReplace(`${AlarmsFilterScreenComponentsTestIDs.MULTI_SELECT_ALARM}/${label}`)}
    />
  );
};
