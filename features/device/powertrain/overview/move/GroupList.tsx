// Moves a group or powertrain: what, from where, and the groups that may take it in.
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTTreeList } from '@/components/kit/Tree/VTTreeList';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useSheetSubject } from '@/components/hooks/useSheetSubject';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { AssetStatusIndicator } from '@/features/device/asset-status/views';
import {
  DeviceAndGroupListActions,
  getGroupByfqdgPath,
  type GroupNode,
  isGroupThere,
  selectAssetList,
  selectGroupEdits,
  selectPathNow,
} from '@/features/device/assets/public';
import { PowertrainsScreenTestIDs } from '../testIds';
import { GroupRow, MoveContext } from './GroupRow';
import { type MoveTargetNode, parentPathOf } from './moveTargets';

/** Closes the sheet with its own move: the store may still hold the success of an earlier one, or hear of it now. */
const useMoving = () => {
  const status = useAppSelector(state => selectGroupEdits(state).moveGroupToGroup.status);
  // A ref and not state, since noting a sent move needs no redraw; the effect reads it when the
  // status changes.
  const hasSent = useRef(false);
  // This also runs on mount, where a SUCCESS left by an earlier move finds hasSent false and the
  // sheet stays open. After a move is sent, the status has to leave SUCCESS and come back to it
  // for the effect to run again. Any other outcome leaves the sheet open.
  useEffect(() => {
    if (status === 'SUCCESS' && hasSent.current) bottomSheetRef.current?.getRef().current?.forceClose();
  }, [status]);
  const noteSent = () => {
    hasSent.current = true;
  };
  return { isMoving: status === 'PROGRESS', noteSent };
};

/**
 * The label has a fixed width, so the values of the three lines start at the same place.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <VTHStack style={styles.line}>
    <VTText fontWeight="semiBold" style={styles.label}>
      {label}
    </VTText>
    {children}
  </VTHStack>
);

interface GroupListProps {
  /**
   * The group or powertrain to move; its path also yields the parent shown after From.
   */
  moved: GroupNode;
  /**
   * The nodes offered in the tree; the list is taken as given and not filtered here.
   */
  targets: readonly MoveTargetNode[];
}

export const GroupList = ({ moved, targets }: GroupListProps) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  const { height } = useWindowDimensions();
  const assets = useAppSelector(selectAssetList);
  // Undefined until a row is chosen, which keeps the Move button disabled and the To line blank.
  const [target, setTarget] = useState<MoveTargetNode>();
  // Kept until moved or target changes, so a change of the move's status does not redraw the rows
  // that read the context.
  const context = useMemo(() => ({ moved, target, choose: setTarget }), [moved, target]);
  const { isMoving, noteSent } = useMoving();
  useSheetSubject(isGroupThere(moved.fq_dg_path));

  const parentPath = parentPathOf(moved.fq_dg_path);
  // Without a parent path the line says Asset; a parent that is not found in the list leaves it
  // blank.
  const parentName = parentPath ? getGroupByfqdgPath(parentPath, assets)?.name : 'Asset';
  const move = () => {
    // The button is already disabled without a target, but nothing disables it without a slug, so
    // that case ends here.
    if (!slug || !target) return;
    // Paths are looked up in the store at the moment of the press and not taken from the props,
    // which may hold the paths of an earlier state. An empty path is passed on as it is, without a
    // lookup.
    const pathNow = (path: string) => path && selectPathNow(store.getState(), path);
    const [current_rel_dg_path, target_path] = [pathNow(moved.fq_dg_path), pathNow(target.fq_dg_path)];
    // Noted before the dispatch, so that the flag is set however soon the success arrives.
    noteSent();
    dispatch(DeviceAndGroupListActions.moveGroupToGroup({ slug, current_rel_dg_path, target_path }));
  };

  // The content gets a definite height that follows the window: 800 gives 680. useWindowDimensions
  // renders it again when the device is turned.
  return (
    <VTView style={[styles.list, { height: height - 120 }]}>
      <Line label="Moving">
        <VTView pointerEvents="none">
          <AssetStatusIndicator asset={moved} />
        </VTView>
        <VTText numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
          {moved.name}
        </VTText>
      </Line>
      <Line label="From">
        <VTText numberOfLines={1} style={styles.name}>
          {parentName}
        </VTText>
      </Line>
      <Line label="To">
        <VTText numberOfLines={1} style={styles.name}>
          {target?.name}
        </VTText>
      </Line>
      <MoveContext value={context}>
        <VTTreeList<MoveTargetNode>
          data={targets}
          RowComponent={GroupRow}
          preExpandedIds={['asset']}
          listProps={{ ListEmptyComponent: VTNoRecords, renderScrollComponent: sheetScrollComponent, bounces: false }}
        />
      </MoveContext>
      <VTView style={styles.note}>
        <VTText fontSize="h4" style={styles.noteText}>
          Note - Devices/Groups can be moved within same site only.
        </VTText>
      </VTView>
      <VTButton
        disabled={!target}
        loading={isMoving}
        onPress={move}
        style={styles.button}
        testID={PowertrainsScreenTestIDs.BTN_MOVE}
      >
        Move
      </VTButton>
    </VTView>
  );
};

/**
 * The minimum height of a line keeps the To line as tall while it is blank, so short names do not
 * shift the tree when a target is chosen.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16 },
  line: {
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: Colors.borderGreySecondary,
  },
  label: { width: 64 },
  name: { flex: 1 },
  note: {
    marginVertical: 12,
    padding: 10,
    borderStartWidth: 4,
    borderStartColor: Colors.primary,
    backgroundColor: Colors.backgroundSecondary,
  },
  noteText: { fontStyle: 'italic' },
  button: { alignSelf: 'center', minWidth: 160, marginBottom: 16 },
});
