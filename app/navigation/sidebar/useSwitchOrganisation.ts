// Carries out the choice that the user made in the switch sheet.
import { DrawerActions } from '@react-navigation/native';
import { useCallback } from 'react';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { useSlugContext } from '@/core/contexts';
import { globalNavigationRef } from '@/core/navigationRef';
import { useAppDispatch } from '@/core/store';
import { OrgUpdateActions } from '@/features/org-settings/public';
import { type OrganizationRecord, OrgSelectActions } from '@/features/organisation/public';

interface OrganisationChoice {
  orgSlug: string;
  suborgSlug?: string;
}

export const useSwitchOrganisation = (orgList: readonly OrganizationRecord[]) => {
  const { setSlug } = useSlugContext();
  const dispatch = useAppDispatch();
  return useCallback(
    (choice: OrganisationChoice) => {
      if (!setSlug) return;
      console.info(`Switching org, selectedSlugs = ${JSON.stringify(choice)}`);
      const org = orgList.find(({ slug }) => slug === choice.orgSlug);
      const entry = org?.suborgs?.find(({ slug }) => slug === choice.suborgSlug) ?? org;
      setSlug(choice.suborgSlug ?? choice.orgSlug);
      if (entry) dispatch(OrgSelectActions.switchOrg(entry));
      dispatch(OrgUpdateActions.orgDetailsReset());
      globalNavigationRef.dispatch(DrawerActions.closeDrawer());
      bottomSheetRef.current?.getRef().current?.forceClose();
    },
    [orgList, setSlug, dispatch],
  );
};
