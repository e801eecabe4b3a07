import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import {
  CustomOrgGroupBottomSheetComponent,
  type CustomOrgGroupBottomSheetProps,
} from './CustomOrgGroupBottomSheetComponent';

interface PickerSheet extends Pick<
  CustomOrgGroupBottomSheetProps,
  'listData' | 'preSelectedIds' | 'isGroup' | 'subOrgs' | 'isStillMeant'
> {
  title: string;
  /** Gets the ids that are ticked now and those that were ticked when the sheet opened. */
  onDone: (ids: readonly string[], idsAtFirst: readonly string[]) => void;
}

/** Only "Done" and "Cancel" close this sheet. After a swipe it would be unclear whether the user wants the change. */
export const openPickerSheet = ({ title, onDone, ...picker }: PickerSheet): void => {
  const sheet = bottomSheetRef.current;
  let idsAtFirst: readonly string[] | undefined;
  let ids: readonly string[] = [];
  const done = () => {
    sheet?.hideBottomSheet();
    onDone(ids, idsAtFirst ?? []);
  };
  sheet?.showBottomSheet({
    title,
    snapPoints: { portrait: ['75%', '100%'], landscape: ['95%'] },
    CustomComponent: (
      <CustomOrgGroupBottomSheetComponent
        {...picker}
        bottomSheetSelectionChange={ticked => {
          idsAtFirst ??= ticked;
          ids = ticked;
        }}
        onDonePress={done}
        onCancelPress={() => sheet.hideBottomSheet()}
      />
    ),
  });
  sheet?.updateProps({ closeButtonText: '', isCloseable: false });
};
