import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useToggleBottomSheet } from '@/components/hooks/useToggleBottomSheet';
import { AlarmsExportType } from '@/core/config/enums';
import { useSlugContext } from '@/core/contexts';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { dateToEpochMs, getYesterdayFrom } from '@/core/utils/dates';
import { getSelfEmailId } from '@/core/identity/ownEmail';
import { selectAlarmsExport } from '../selectors';
import { ExportAlarmsTestIDs } from '../testIds';
import { alarmsExportActions } from './exporting';
import { closedSheet, ExportAlarmContext } from './context';
import { phoneTimeZone } from './downloadActiveAlarms';
import { ExportAlarmDateTimeSelector } from './ExportAlarmDateTimeSelector';
import { EmailSelectField, ExportAlarmBottomSheetRenderHandler } from './recipients';

const { DOWNLOAD, EMAIL } = AlarmsExportType;

const useRange = () => {
  const [toDateTime, setToDateTime] = useState(() => new Date());
  const [fromDateTime, setFromDateTime] = useState(() => getYesterdayFrom(toDateTime));
  return { fromDateTime, setFromDateTime, toDateTime, setToDateTime };
};

/** At first the user alone. */
const useRecipients = () => {
  const [emails, setEmails] = useState<readonly string[]>([]);
  useEffect(() => {
    getSelfEmailId().then(
      own => own && setEmails([own]),
      () => console.warn('The own address is not known'),
    );
  }, []);
  return [emails, setEmails] as const;
};

const useSheet = () => {
  const sheetRef = useRef<SheetMethods>(null);
  const [bottomSheetData, setBottomSheetData] = useState(closedSheet);
  const toggleBottomSheet = useToggleBottomSheet(sheetRef, setBottomSheetData, closedSheet);
  return { sheetRef, bottomSheetData, setBottomSheetData, toggleBottomSheet };
};

export const ExportHistoricalAlarmsScreen = (screen: ScreenProps<'ExportHistoricalAlarmsScreen'>) => {
  const { navigation, route } = screen;
  useLeaveWithOrganisation(screen);
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const isBusy = useAppSelector(selectAlarmsExport).status === 'PROGRESS';
  const [type, setType] = useState(EMAIL);
  const range = useRange();
  const [emails, setEmails] = useRecipients();
  const { sheetRef, bottomSheetData, setBottomSheetData, toggleBottomSheet } = useSheet();
  const context = useMemo(
    () => ({
      setBottomSheetData,
      toggleBottomSheet,
      selectedUserEmailIds: emails,
      setSelectedUserEmailIds: setEmails,
    }),
    [setBottomSheetData, toggleBottomSheet, emails, setEmails],
  );

  const send = () => {
    if (!slug) return;
    const request = {
      slug,
      start: dateToEpochMs(range.fromDateTime),
      end: dateToEpochMs(range.toDateTime),
      timezone: phoneTimeZone(),
      alarmType: route.params?.alarmType ?? 'ASSET',
    } as const;
    const way = type === EMAIL ? ({ setting: 'email', emailIds: emails } as const) : ({ setting: 'download' } as const);
    dispatch(alarmsExportActions.fetchAlarmsExport({ ...request, ...way }));
  };

  return (
    <VTSafeAreaView>
      <VTHeader navTitle="Export Alarms" navigation={navigation} />
      <ExportAlarmContext value={context}>
        <VTView style={styles.fields}>
          <VTToggleButton
            btnIndices={[EMAIL, DOWNLOAD]}
            buttonLabels={['Email', 'Download']}
            selectedIndex={type}
            setSelectedIndex={setType}
            buttonStyle={styles.choice}
            testID={ExportAlarmsTestIDs.BTN_EMAIL_DOWNLOAD_TOGGLE}
          />
          <ExportAlarmDateTimeSelector {...range} />
          {type === EMAIL ? (
            <VTView>
              <EmailSelectField />
            </VTView>
          ) : null}
          <VTButton
            enableHaptics
            onPress={send}
            loading={isBusy}
            disabled={type === EMAIL && emails.length === 0}
            style={styles.send}
            testID={ExportAlarmsTestIDs.BTN_SEND_SAVE}
          >
            {type === EMAIL ? 'Send' : 'Save'}
          </VTButton>
        </VTView>
        <ExportAlarmBottomSheetRenderHandler sheetRef={sheetRef} bottomSheetData={bottomSheetData} />
      </ExportAlarmContext>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  fields: {
    gap: 16,
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
    padding: 12,
    paddingTop: 20,
    // Android would draw its raised buttons over the sheet.
    zIndex: 0,
  },
  choice: { minWidth: 125 },
  send: { alignSelf: 'center', marginTop: 12 },
});
