import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SearchableHeader } from '@/components/screen-state/SearchableHeader';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import type { ScreenProps } from '@/core/navigation';
import { ACTIVITY_LOGS } from '@/core/identity/rightNames';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import { ActivityLogsList, type ActivityLogsListHandle } from '../components/ActivityLogsList';
import { ActivityLogsTestIDs } from '../testIds';

export const ActivityLogsContainer = ({ navigation }: ScreenProps<'ActivityLogs'>) => {
  const list = useRef<ActivityLogsListHandle>(null);
  const search = (text: string) => list.current?.onSearchChangeText(text);

  return (
    <VTSafeAreaView>
      <SearchableHeader
        isMenu
        navigation={navigation}
        navTitle="Activity Logs"
        testID={ActivityLogsTestIDs.BTN_SIDEBAR}
        search={search}
        searchBarTestID={ActivityLogsTestIDs.SEARCH_BAR}
      >
        {openSearch => (
          <CanAccess action={ACTIVITY_LOGS.VIEW}>
            <VTSearchButton onSearchPress={openSearch} testID={ActivityLogsTestIDs.BTN_SEARCH} />
          </CanAccess>
        )}
      </SearchableHeader>
      <VTView style={styles.body}>
        <CanAccess action={ACTIVITY_LOGS.VIEW} no={<AccessDenied isMobile />}>
          <ActivityLogsList ref={list} />
        </CanAccess>
      </VTView>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({ body: { flex: 1, marginTop: 16 } });
