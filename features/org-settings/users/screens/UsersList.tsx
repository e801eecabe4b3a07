import type { ParamListBase } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useDeferredValue, useEffect, useMemo, useRef, useState } from 'react';
import {
  AppBarRightButton,
  BottomSheetControlContext,
  bottomSheetRef,
  SearchableScreenBackHandler,
  type SheetMethods,
  VTHeader,
  VTSearchBar,
  VTSearchButton,
} from '@/components/component';
import { VTFlashList, VTSafeAreaView } from '@/components/core';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSearchBar } from '@/components/hooks/useSearchBar';
import { useToggleBottomSheet } from '@/components/hooks/useToggleBottomSheet';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { ORGANISATION } from '@/features/auth/public';
import { AccessDenied, CanAccess } from '@/features/auth/views';
import { OrgUpdateActions } from '../../orgDetails/actions';
import { selectOrgDetails, selectShownUsers } from '../../selectors';
import type { OrgUserRecord } from '../../types';
import { UserGroupListActions } from '../../userGroups/actions';
import { FetchUsersActions, UpdateSingleUsersActions } from '../actions';
import { emptySheet, UserSettingsBottomSheetHandler } from '../card/UserSettingsBottomSheetHandler';
import { UserCard } from '../components/UserCard';
import { UserListTestIDs } from '../testIds';
import { useOwnCognitoUUID } from '../useOwnCognitoUUID';

const nobody: readonly OrgUserRecord[] = [];

/** Asks anew on each visit from the sidebar and for each organisation. */
const useUsersOfOrganisation = (navigateTS: number | undefined) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const detailsStatus = useAppSelector(state => selectOrgDetails(state).status);
  useEffect(() => {
    if (slug && detailsStatus === 'INIT') dispatch(OrgUpdateActions.fetchOrgDetails(slug));
  }, [dispatch, slug, detailsStatus]);
  useEffect(() => {
    if (!slug) return;
    dispatch(FetchUsersActions.getUsersList(slug));
    dispatch(UserGroupListActions.getUserGroupList(slug));
  }, [dispatch, slug, navigateTS]);
  return useAppSelector(selectShownUsers) ?? nobody;
};

const useSettingsSheet = () => {
  const sheetRef = useRef<SheetMethods>(null);
  const [sheet, setSheet] = useState(emptySheet);
  const toggleBottomSheet = useToggleBottomSheet(sheetRef, setSheet, emptySheet);
  const isFocused = useSafeIsFocused();
  useEffect(() => {
    if (isFocused) return;
    toggleBottomSheet('close');
    bottomSheetRef.current?.hideBottomSheet();
  }, [isFocused, toggleBottomSheet]);
  const controls = useMemo(() => ({ setBottomSheetData: setSheet, toggleBottomSheet }), [toggleBottomSheet]);
  return { sheetRef, sheet, controls };
};

export const UsersList = ({ navigation, route }: StackScreenProps<ParamListBase>) => {
  const dispatch = useAppDispatch();
  const users = useUsersOfOrganisation((route.params as { navigateTS?: number } | undefined)?.navigateTS);
  const ownId = useOwnCognitoUUID();
  const { sheetRef, sheet, controls } = useSettingsSheet();
  // Nobody needs the sheet before a card is open: the users come first.
  const isListDrawn = useDeferredValue(true, false);
  const [searchedText, setSearchedText] = useState('');
  const search = (text: string) => {
    setSearchedText(text);
    dispatch(UpdateSingleUsersActions.onSearchChangeText(text));
  };
  const searchBar = useSearchBar(search);
  const latestUsers = useLatestRef(users);
  const toggleCard = useCallback(
    (userId: string) => dispatch(UpdateSingleUsersActions.toggleExpandCollapse(latestUsers.current.findIndex(({ id }) => id === userId))),
    [dispatch, latestUsers],
  );

  return (
    <VTSafeAreaView>
      <SearchableScreenBackHandler navigation={navigation} isSearchBarOpen={searchBar.isOpen} onSearchClearPress={searchBar.close} />
      {searchBar.isOpen ? (
        <VTSearchBar inAppHeader onChangeText={search} onClearPress={searchBar.close} testID={UserListTestIDs.BTN_SEARCH} />
      ) : (
        <VTHeader isMenu navigation={navigation} navTitle="Users" testID={UserListTestIDs.SIDEBAR_MENU}>
          <CanAccess action={ORGANISATION.UPDATE}>
            <AppBarRightButton text="Invite" onPress={() => navigation.push('InviteUser')} testID={UserListTestIDs.BTN_INVITE_USER} />
            <VTSearchButton onSearchPress={searchBar.open} testID={UserListTestIDs.BTN_SEARCH} />
          </CanAccess>
        </VTHeader>
      )}
      <CanAccess action={ORGANISATION.UPDATE} no={<AccessDenied isMobile />}>
        <BottomSheetControlContext value={controls}>
          <VTFlashList<OrgUserRecord>
            data={users}
            searchedText={searchedText}
            extraData={ownId}
            keyExtractor={({ id }) => id}
            contentContainerStyle={{ paddingTop: 12, paddingBottom: 60 }}
            renderItem={({ item, index }) => (
              <UserCard
                user={item}
                isOwnCard={ownId !== undefined && item.cognito_uuid === ownId}
                onPress={toggleCard}
                testID={`${UserListTestIDs.USER_CARD}/${index}`}
              />
            )}
          />
          {isListDrawn ? (
            <UserSettingsBottomSheetHandler
              sheetRef={sheetRef}
              bottomSheetData={sheet}
              testID={convertToUpperCaseAndReplace(`${UserListTestIDs.BOTTOM_SHEET}/${sheet.id}`)}
            />
          ) : null}
        </BottomSheetControlContext>
      </CanAccess>
    </VTSafeAreaView>
  );
};
