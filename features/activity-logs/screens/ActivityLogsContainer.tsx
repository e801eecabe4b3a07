import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SearchableScreenBackHandler, VTHeader, VTSearchBar, VTSearchButton } from '@/components/component';
import { VTSafeAreaView, VTView } from '@/components/core';
import { useSearchBar } from '@/components/hooks/useSearchBar';
import type { ScreenProps } from '@/core/navigation';
import { ACTIVITY_LOGS } from '@/features/auth/public';
import { AccessDenied, CanAccess } from '@/features/auth/views';
import { ActivityLogsList, type ActivityLogsListHandle } from '../components/ActivityLogsList';
import { ActivityLogsTestIDs } from '../testIds';

export const ActivityLogsContainer = ({ navigation }: ScreenProps<'ActivityLogs'>) => {
  const list = useRef<ActivityLogsListHandle>(null);
  const search = (text: string) => list.current?.onSearchChangeText(text);
  const searchBar = useSearchBar(search);

  return (
    <VTSafeAreaView>
      <SearchableScreenBackHandler
        navigation={navigation}
        isSearchBarOpen={searchBar.isOpen}
        onSearchClearPress={searchBar.close}
      />
      {searchBar.isOpen ? (
        <VTSearchBar
          inAppHeader
          onChangeText={search}
          onClearPress={searchBar.close}
          testID={ActivityLogsTestIDs.SEARCH_BAR}
        />
      ) : (
        <VTHeader isMenu navigation={navigation} navTitle="Activity Logs" testID={ActivityLogsTestIDs.BTN_SIDEBAR}>
          <CanAccess action={ACTIVITY_LOGS.VIEW}>
            <VTSearchButton onSearchPress={searchBar.open} testID={ActivityLogsTestIDs.BTN_SEARCH} />
          </CanAccess>
        </VTHeader>
      )}
      <VTView style={styles.body}>
        <CanAccess action={ACTIVITY_LOGS.VIEW} no={<AccessDenied isMobile />}>
          <ActivityLogsList ref={list} />
        </CanAccess>
      </VTView>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({ body: { flex: 1, marginTop: 16 } });
