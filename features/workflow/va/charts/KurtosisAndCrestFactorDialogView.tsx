/*
 * Shows the kurtosis and crest factor values of the event chart, or a progress bar until both are
 * there. It takes no props and subscribes to the store, so a dialog opened early fills itself in
 * when the data arrives. Each group of values is drawn by the same small view, which arranges its
 * entries by orientation.
 */
import { StyleSheet } from 'react-native';
import { VTDialogTitleStrip } from '@/components/kit/VTHeader/VTDialogTitleStrip';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector } from '@/core/store';
import { getVAMasterControllerState } from '../selectors';

/**
 * Maps the name of each entry to its value as text. The values are drawn as they come, with no
 * rounding or unit added here.
 */
type ValueAxisMap = Readonly<Record<string, string>>;

/**
 * In portrait each entry has its own row, split into equal halves: the name is right-aligned in
 * the first, the value starts the second. In landscape the entries flow side by side and wrap.
 * Long names are cut in the middle, so their beginning and end stay readable.
 */
const KCFKeyValueView = ({ valueName, valueAxisMap }: { valueName: string; valueAxisMap: ValueAxisMap }) => {
  const isPortrait = useOrientation() === 'PORTRAIT';
  return (
    <VTView>
      <VTText fontWeight="semiBold" style={styles.heading}>
        {valueName}
      </VTText>
      <VTView style={!isPortrait && styles.inOneLine}>
        {Object.entries(valueAxisMap).map(([name, value]) => (
          <VTView key={name} style={styles.entry}>
            <VTText fontWeight="medium" numberOfLines={1} ellipsizeMode="middle" style={isPortrait && styles.name}>
              {`${name}:`}
            </VTText>
            <VTText style={isPortrait && styles.half}>{value}</VTText>
          </VTView>
        ))}
      </VTView>
    </VTView>
  );
};

/** How spiky a waveform is: early faults of bearings show here before they show in its energy. */
export const KurtosisAndCrestFactorDialogView = () => {
  const { chartData } = useAppSelector(getVAMasterControllerState).eventDataState;
  // The fallback object covers missing chart data: both maps are then undefined and the waiting
  // notice shows.
  const { kurtosisAxisMap, crestFactorAxisMap } = chartData ?? {};
  // Both maps are required, so one alone still counts as waiting. An empty map is present, though,
  // and gives a heading with no entries.
  return (
    <VTView>
      <VTDialogTitleStrip dialogTitle="Kurtosis and Crest factor analysis" />
      {kurtosisAxisMap && crestFactorAxisMap ? (
        <VTView style={styles.panel}>
          <KCFKeyValueView valueName="Kurtosis" valueAxisMap={kurtosisAxisMap} />
          <VTView style={styles.divider} />
          <KCFKeyValueView valueName="Crest Factor" valueAxisMap={crestFactorAxisMap} />
        </VTView>
      ) : (
        <>
          <VTProgress indeterminate style={styles.progress} />
          <VTText fontSize="h3" style={styles.notice}>
            {'Fetching time domain data.\nPlease wait...'}
          </VTText>
        </>
      )}
    </VTView>
  );
};

const styles = StyleSheet.create({
  panel: { marginTop: 10, marginHorizontal: 15, marginBottom: 14 },
  heading: { marginBottom: 4 },
  inOneLine: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8, marginEnd: 20, minHeight: 24 },
  name: { flex: 1, textAlign: 'right' },
  half: { flex: 1 },
  divider: { height: 1, marginVertical: 10, backgroundColor: Colors.borderGrey },
  progress: { height: 5 },
  notice: { textAlign: 'center', marginVertical: 24 },
});
