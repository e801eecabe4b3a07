import { StyleSheet } from 'react-native';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { TreeRowCaret } from '@/components/kit/Tree/TreeRowCaret';
import type { TreeRowProps } from '@/components/kit/Tree/VTTreeList';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { defaultTreeViewIndentationMultiplier } from '@/components/theme/commonStyles';
import { useAppSelector } from '@/core/store';
import type { GroupTreeNode } from '../../pickers/groupTree';
import { selectUsers } from '../../selectors';
import { CustomUserListBottomSheetComponent } from './CustomUserListBottomSheetComponent';

const selectUserFieldTopMargin = 8;

export const CustomGroupRowComponent = ({ node, level, isExpanded, onExpand }: TreeRowProps<GroupTreeNode>) => {
  const users = useAppSelector(selectUsers);
  const pickUsers = () => {
    bottomSheetRef.current?.showBottomSheet({
      title: 'Select user',
      snapPoints: { portrait: ['85%', '100%'], landscape: ['95%'] },
      CustomComponent: <CustomUserListBottomSheetComponent listData={users} node={node} />,
    });
    bottomSheetRef.current?.updateProps({ closeButtonText: '', isCloseable: false });
  };

  return (
    <VTView
      style={[
        styles.row,
        { borderTopWidth: level === 0 ? 1.5 : 0.2, paddingStart: level * defaultTreeViewIndentationMultiplier },
      ]}
    >
      <VTHStack style={styles.line}>
        {node.children?.length ? (
          <TreeRowCaret nodeId={node.id} isExpanded={isExpanded} onExpand={onExpand} />
        ) : (
          <VTView style={styles.blank} />
        )}
        <VTText fontWeight="medium" style={styles.name}>
          {node.name}
        </VTText>
        <VTText fontSize="h5" color={Colors.darkGrey} style={styles.badge}>
          {node.is_powertrain ? 'PWT' : 'GROUP'}
        </VTText>
      </VTHStack>
      <VTView style={styles.field}>
        <VTBottomSheetField
          selectedOptionText="Select user"
          onPress={pickUsers}
          testID={`SELECT_USER_FOR/${node.id}`}
        />
      </VTView>
    </VTView>
  );
};

const styles = StyleSheet.create({
  row: { borderTopColor: Colors.borderGrey, paddingEnd: 14, backgroundColor: Colors.background },
  line: { alignItems: 'center', minHeight: 44 },
  blank: { width: 20 },
  name: { flex: 1, marginEnd: 8 },
  badge: { borderWidth: 1, borderColor: Colors.borderGrey, borderRadius: 4, paddingHorizontal: 6, paddingVertical: 2 },
  field: { marginStart: 20, marginBottom: selectUserFieldTopMargin },
});
