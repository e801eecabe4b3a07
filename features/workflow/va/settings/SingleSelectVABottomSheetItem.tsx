import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { isRecord } from '@/core/utils/records';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { VAMasterControllerActions } from '../controller/actions';
import { getVAQSettingsState } from '../selectors';
import { VASettingsTestIDs } from '../testIds';
import type { VASettingKey } from '../types';

interface SingleSelectVABottomSheetItemProps {
  settingKey: VASettingKey;
  settingItem: unknown;
  /** The field of a record that names it. */
  displayValueKey?: string;
  testID?: string;
}

type Change = Parameters<typeof VAMasterControllerActions.modifyVASetting>;

const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined);

/** The cloud gives some rates as texts. A list that was read again holds new records. */
const isSame = (item: unknown, chosen: unknown) =>
  deepEqual(item, chosen) || (textOf(item) !== undefined && textOf(item) === textOf(chosen));

/** One choice of a setting that has a single value. */
export const SingleSelectVABottomSheetItem = ({
  settingKey,
  settingItem,
  displayValueKey,
  testID = VASettingsTestIDs.BOTTOM_SHEET,
}: SingleSelectVABottomSheetItemProps) => {
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(getVAQSettingsState)[settingKey];
  const named = displayValueKey && isRecord(settingItem) ? settingItem[displayValueKey] : undefined;
  const text = textOf(named ?? settingItem) ?? '';
  return (
    <SelectBottomSheetItem
      text={text}
      isSelected={isSame(settingItem, chosen)}
      selectionType={SelectionType.RADIO_BUTTON}
      // The cast is safe: the sheet of a setting only lists values of that setting.
      onButtonPress={() =>
        dispatch(VAMasterControllerActions.modifyVASetting(...([settingKey, settingItem] as unknown as Change)))
      }
      testID={convertToUpperCaseAndReplace(`${testID}/${settingKey}/${text}`)}
    />
  );
};
