// Says what keeps the phone from finding a sensor; when nothing does, shows what the caller has to say.
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { readPhoneSystem } from '@/core/phone/phoneSystem';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { ScanningHandlerActions, ScanStatus } from '../scan/actions';
import { selectBleState, selectLocationState, selectScan } from '../selectors';
import { BLELocationErrorCard } from './BLELocationErrorCard';
import { type Problem, problemsOf, scanStoppedText } from './problems';
import { WarningCardWithButton } from './WarningCardWithButton';

interface BLELocationErrorHandlerViewProps {
  pressBlueButtonInfoView?: ReactNode;
  /** The screen's link is being made or stands. */
  isConnectionInprogress: boolean;
  bleLocationErrorHandlerViewStyle?: StyleProp<ViewStyle>;
}

/**
 * A problem that the user can fix gets a button, and its progress flag is then not used. The
 * result of the fix is not awaited; the card goes once the problem is no longer reported.
 */
const ProblemCard = ({ text, isProgress, fix }: Problem) =>
  fix ? (
    <WarningCardWithButton warningText={text} btnText={fix.label} onBtnPress={() => void fix.run()} />
  ) : (
    <BLELocationErrorCard message={text} isProgress={isProgress} />
  );

const RetryScanCard = ({ hasError }: { hasError: boolean }) => {
  const dispatch = useAppDispatch();
  const retry = () => {
    // Lifting the stop comes first, since this is what lets the workflow fork a new scan. The
    // restart then shows the status as disabled until that scan, about a second later, sets it to
    // enabled.
    dispatch(ScanningHandlerActions.setScanStop(false));
    dispatch(ScanningHandlerActions.restartScan());
  };
  return (
    <WarningCardWithButton
      warningText={scanStoppedText(hasError, readPhoneSystem())}
      btnText="Retry Scan"
      onBtnPress={retry}
    />
  );
};

/**
 * Two effects, so that each value is logged on mount and then only when it changes itself.
 */
const useScanLog = ({ status, isScanStopped }: ReturnType<typeof selectScan>) => {
  useEffect(() => console.debug(`BLELocationErrorHandlerView scanningHandler.status = ${status}`), [status]);
  useEffect(() => console.warn(`BLELocationErrorHandlerView scan stopped status = ${isScanStopped}`), [isScanStopped]);
};

export const BLELocationErrorHandlerView = ({
  pressBlueButtonInfoView,
  isConnectionInprogress,
  bleLocationErrorHandlerViewStyle,
}: BLELocationErrorHandlerViewProps) => {
  const radio = useAppSelector(selectBleState);
  const location = useAppSelector(selectLocationState);
  const scan = useAppSelector(selectScan);
  useScanLog(scan);
  // Scanning is off while a link is made or stands, so the status alone would hide the hint then.
  // The hint also wins over the retry card: with scanning stopped and a connection in progress,
  // only the hint is shown. Without a hint from the caller, a stopped scan offers the retry in
  // either case.
  const isHintShown = pressBlueButtonInfoView && (scan.status === ScanStatus.enabled || isConnectionInprogress);
  // Several problems can be listed at once. Their text is the key, so no two may share one, and a
  // problem whose text changes gets a new card.
  return (
    <VTView style={[styles.column, bleLocationErrorHandlerViewStyle]}>
      {problemsOf(radio, location, readPhoneSystem()).map(problem => (
        <ProblemCard key={problem.text} {...problem} />
      ))}
      {isHintShown ? pressBlueButtonInfoView : null}
      {!isHintShown && scan.isScanStopped ? <RetryScanCard hasError={Boolean(scan.error)} /> : null}
    </VTView>
  );
};

const styles = StyleSheet.create({ column: { marginBottom: 40, flexShrink: 1 } });
