import { useFocusEffect } from '@react-navigation/native';
import { memo, type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { BottomSheetControlContext } from '@/components/kit/VTBottomSheet/BottomSheetControlContext';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { SearchableHeader } from '@/components/screen-state/SearchableHeader';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { useIsOnScreen } from '@/components/hooks/useIsOnScreen';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useToggleBottomSheet } from '@/components/hooks/useToggleBottomSheet';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { ORGANISATION } from '@/core/identity/rightNames';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import { OrgUpdateActions } from '../../orgDetails/actions';
import { selectOrgDetails } from '../../selectors';
import { UnreadSettings } from '../../UnreadSettings';
import { UserGroupListActions } from '../../userGroups/userGroups';
import { FetchUsersActions, UpdateSingleUsersActions } from '../actions';
import { emptySheet, UserSettingsBottomSheetHandler } from '../card/UserSettingsBottomSheetHandler';
import { UnreadUsers } from '../components/UnreadUsers';
import { UserRows } from '../components/UserRows';
import { UserListTestIDs } from '../testIds';

/** Asks anew on each visit from the sidebar and for each organisation. Draws nothing, so that it never redraws the screen. */
const FetchUsers = ({ navigateTS }: { navigateTS?: number }) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const areDetailsMissing = useAppSelector(state => selectOrgDetails(state).status === 'INIT');
  useEffect(() => {
    if (slug && areDetailsMissing) dispatch(OrgUpdateActions.fetchOrgDetails(slug));
  }, [dispatch, slug, areDetailsMissing]);
  useEffect(() => {
    if (!slug) return;
    dispatch(FetchUsersActions.getUsersList(slug));
    dispatch(UserGroupListActions.getUserGroupList(slug));
  }, [dispatch, slug, navigateTS]);
  // The users themselves are read again with all that every screen needs.
  useReadAgain(() => slug && dispatch(reloading(UserGroupListActions.getUserGroupList(slug))), useSafeIsFocused());
  return null;
};

const useSettingsSheet = () => {
  const sheetRef = useRef<SheetMethods>(null);
  const [sheet, setSheet] = useState(emptySheet);
  const toggleBottomSheet = useToggleBottomSheet(sheetRef, setSheet, emptySheet);
  useFocusEffect(
    useCallback(
      () => () => {
        toggleBottomSheet('close');
        bottomSheetRef.current?.hideBottomSheet();
      },
      [toggleBottomSheet],
    ),
  );
  const controls = useMemo(() => ({ setBottomSheetData: setSheet, toggleBottomSheet }), [toggleBottomSheet]);
  return { sheetRef, sheet, controls };
};

/** Draws its children after the list of users. The sheet isn't needed before a card is open. */
const AfterTheList = ({ children }: { children: ReactNode }) => (useIsOnScreen() ? children : null);

type UsersProps = Pick<ScreenProps<'UsersList'>, 'navigation'>;

const Users = memo(({ navigation }: UsersProps) => {
  const dispatch = useAppDispatch();
  const { sheetRef, sheet, controls } = useSettingsSheet();
  const [searchedText, setSearchedText] = useState('');
  const search = (text: string) => {
    setSearchedText(text);
    dispatch(UpdateSingleUsersActions.onSearchChangeText(text));
  };

  return (
    <VTSafeAreaView>
      <SearchableHeader
        isMenu
        navigation={navigation}
        navTitle="Users"
        testID={UserListTestIDs.SIDEBAR_MENU}
        search={search}
        searchBarTestID={UserListTestIDs.BTN_SEARCH}
      >
        {openSearch => (
          <CanAccess action={ORGANISATION.UPDATE}>
            <AppBarRightButton
              text="Invite"
              onPress={() => navigation.push('InviteUser')}
              testID={UserListTestIDs.BTN_INVITE_USER}
            />
            <VTSearchButton onSearchPress={openSearch} testID={UserListTestIDs.BTN_SEARCH} />
          </CanAccess>
        )}
      </SearchableHeader>
      <CanAccess action={ORGANISATION.UPDATE} no={<AccessDenied isMobile />}>
        <BottomSheetControlContext value={controls}>
          <UnreadSettings />
          <UnreadUsers />
          <UserRows searchedText={searchedText} />
          <AfterTheList>
            <UserSettingsBottomSheetHandler
              sheetRef={sheetRef}
              bottomSheetData={sheet}
              testID={convertToUpperCaseAndReplace(`${UserListTestIDs.BOTTOM_SHEET}/${sheet.id}`)}
            />
          </AfterTheList>
        </BottomSheetControlContext>
      </CanAccess>
    </VTSafeAreaView>
  );
});

/** Each visit comes with new parameters, which ask for the users but change nothing on the screen itself. */
export const UsersList = ({ navigation, route }: ScreenProps<'UsersList'>) => (
  <>
    <FetchUsers navigateTS={(route.params as { navigateTS?: number } | undefined)?.navigateTS} />
    <Users navigation={navigation} />
  </>
);
