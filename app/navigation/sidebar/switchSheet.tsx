// The sheet that leads to another organisation. It stays up to date while it is open.
import { BottomSheetIDs } from '@/components/kit/VTBottomSheet/types';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { useAppSelector } from '@/core/store';
import { selectOrgs } from '@/features/organisation/public';
import { OrgSelectionCustomComponent } from '@/features/organisation/views';
import { useSwitchOrganisation } from './useSwitchOrganisation';

interface Props {
  currentSlug?: string;
  testID: string;
}

const SwitchSheet = (props: Props) => {
  const orgList = useAppSelector(selectOrgs);
  return (
    <OrgSelectionCustomComponent {...props} orgList={orgList} onOrgSuborgSelect={useSwitchOrganisation(orgList)} />
  );
};

export const openSwitchSheet = (props: Props) =>
  bottomSheetRef.current?.showBottomSheet({
    id: BottomSheetIDs.ORG_SWITCH,
    title: 'Switch Organization',
    closeButtonText: 'Dismiss',
    snapPoints: { portrait: ['75%'], landscape: ['95%'] },
    CustomComponent: <SwitchSheet {...props} />,
  });

export const closeSwitchSheet = () => {
  const sheet = bottomSheetRef.current;
  if (sheet?.state === 'opened' && sheet.id === BottomSheetIDs.ORG_SWITCH) sheet.getRef().current?.forceClose();
};
