import { createContext, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { DerivedTreeCheckbox } from '@/components/kit/DerivedTreeCheckbox/DerivedTreeCheckbox';
import { TreeRowCaret } from '@/components/kit/Tree/TreeRowCaret';
import type { TreeRowProps } from '@/components/kit/Tree/VTTreeList';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { dummySubOrgSlug } from '@/core/utils/orgs';
import type { UserMembership } from '../types';

export interface PickerNode {
  id: string;
  name: string;
  suborg_uuid?: string;
  children?: PickerNode[];
}

/** Where the user has accepted an invitation; missing in organisation pickers, whose rows are all open to choice. */
export const UserMembershipsContext = createContext<readonly UserMembership[] | undefined>(undefined);

const indentation = 12;

export const CustomOrgGroupRowComponent = ({
  node,
  level,
  checkedValue,
  isExpanded,
  onCheck,
  onExpand,
}: TreeRowProps<PickerNode>) => {
  const memberships = useContext(UserMembershipsContext);
  if (node.name === dummySubOrgSlug) return null;
  const isEnabled =
    !memberships || memberships.some(({ uuid, invite_accepted }) => invite_accepted && uuid === node.suborg_uuid);
  return (
    <VTHStack style={[styles.row, { paddingStart: indentation * (level + 1) }]}>
      <VTView pointerEvents={isEnabled ? 'auto' : 'none'} style={styles.choice}>
        {/* The check row is only drawn again for a new value or text, so a change of `isEnabled` needs a new key. */}
        <DerivedTreeCheckbox
          key={String(isEnabled)}
          value={isEnabled && checkedValue}
          onValueChange={onCheck}
          text={node.name}
          disabled={!isEnabled}
        />
      </VTView>
      {node.children?.length ? (
        <TreeRowCaret nodeId={node.id} isExpanded={isExpanded} onExpand={onExpand} isDimmed={!isEnabled} />
      ) : null}
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 46,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 0.5,
    borderBottomColor: Colors.borderBlueGrey,
  },
  choice: { flexShrink: 1 },
});
