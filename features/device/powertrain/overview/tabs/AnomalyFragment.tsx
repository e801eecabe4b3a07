import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { due, list, record, recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { httpGet } from '@/core/api/verbs';
import { useSelectedDeviceIds } from '../selection/useSelectedPowertrain';
import { PowertrainsScreenTestIDs } from '../testIds';
import { AnomalyCard, type DerivedExpression } from './AnomalyCard';
import { type AskAboutSensors, useSensorsQuery } from './useSensorsQuery';

const askForExpressions: AskAboutSensors<readonly DerivedExpression[]> = async (slug, deviceIds) => {
  const query = `device_ids=${JSON.stringify(deviceIds)}&hide_anomaly=true`;
  const path = `orgs/${slug}/derived_expressions?${query}`;
  const { derived_expressions } = recordOf<{ derived_expressions: DerivedExpression[] }>(
    await httpGet(path, null, undefined, APIServices.DEVICE),
    { derived_expressions: due(list(record({ name: due(text, '--') })), []) },
  );
  return derived_expressions;
};

const Expressions = ({ expressions, isLoading }: { expressions: readonly DerivedExpression[]; isLoading: boolean }) => {
  const [searchText, setSearchText] = useState('');
  const [searches, setSearches] = useState(0);
  const shown = useMemo(() => {
    const wanted = searchText.toLocaleLowerCase();
    return expressions.filter(({ name }) => name.toLocaleLowerCase().includes(wanted));
  }, [expressions, searchText]);
  const endSearch = () => {
    setSearchText('');
    setSearches(searches + 1);
  };
  return (
    <>
      <VTSearchBar
        key={searches}
        autoFocus={false}
        onChangeText={setSearchText}
        onClearPress={endSearch}
        testID={PowertrainsScreenTestIDs.ANOMALY_SEARCH}
      />
      {isLoading ? (
        <VTSpinner style={styles.spinner} />
      ) : (
        <VTFlashList<DerivedExpression>
          data={shown}
          searchedText={searchText}
          keyExtractor={({ name }, place) => `${place} ${name}`}
          renderItem={({ item }) => <AnomalyCard anomalyDefination={item} />}
          ListEmptyComponent={VTNoRecords}
          ListFooterComponent={<VTPadder padding={15} />}
        />
      )}
    </>
  );
};

const none: readonly DerivedExpression[] = [];

export const AnomalyFragment = () => {
  const { status, resultSet, askAgain } = useSensorsQuery(askForExpressions, useSelectedDeviceIds());
  const isLoading = status === 'PROGRESS';
  if (status === 'ERROR') return <UnreadNotice text="The anomalies could not be loaded." onRetry={askAgain} />;
  return (
    <VTView style={styles.view}>
      {/* The key starts the search anew with each answer, because the old text was meant for another list. */}
      <Expressions key={status} isLoading={isLoading} expressions={resultSet ?? none} />
    </VTView>
  );
};

const styles = StyleSheet.create({ view: { flex: 1 }, spinner: { marginTop: 40 } });
