import { useEffect, useState } from 'react';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { VTSelectAllClearAllButtons } from '@/components/kit/VTSearch/VTSelectAllClearAllButtons';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { allGroups, type DatapointGroup } from './groups';

interface DatapointGroupListProps {
  preSelectedGroups: readonly DatapointGroup[];
  /**
   * Called with the selection when the sheet has closed. If nothing was changed, it gets the very list that was passed
   * in.
   */
  onDone: (selection: readonly DatapointGroup[]) => void;
  testID: string;
}

export const DatapointGroupList = ({ preSelectedGroups, onDone, testID }: DatapointGroupListProps) => {
  const [selection, select] = useState(preSelectedGroups);
  const latest = useLatestRef({ selection, onDone });
  useEffect(() => () => latest.current.onDone(latest.current.selection), [latest]);
  return (
    <VTView>
      <VTSelectAllClearAllButtons onAllAction={all => select(all ? [...allGroups] : [])} testID={`${testID}/`} />
      {allGroups.map(group => (
        <SelectBottomSheetItem
          key={group}
          text={group}
          isSelected={selection.includes(group)}
          onButtonPress={isTicked =>
            select(groups => (isTicked ? [...groups, group] : groups.filter(other => other !== group)))
          }
          selectionType={SelectionType.CHECK_BOX}
          testID={`${testID}/${convertToUpperCaseAndReplace(group)}`}
        />
      ))}
    </VTView>
  );
};
