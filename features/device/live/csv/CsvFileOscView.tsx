import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { Colors } from '@/components/theme/Colors';
import { companyName } from '@/core/config/constants';
import { tempCSVFilePath, tempSaveDataInCSVFile } from '@/core/documents/csvFiles';
import { toast } from '@/core/feedback/toasts';
import { files } from '@/core/phone/files';
import { composeMail } from '@/core/phone/mail';
import { useAppDispatch } from '@/core/store';
import type { OscChartMetaData } from '../chart/types';
import { chartCSV, type ChartValues, createCSVFileName } from './csvText';

export interface CsvButtonProps {
  metaData: OscChartMetaData;
  /** Asked at the press: later readings aren't in the file. */
  values: () => ChartValues;
  sensorName: string;
  color?: string;
}

const subject = `${companyName} Cloud - Device Export data`;

/** Mails what the chart shows as a table. */
export const CsvFileOscView = ({ metaData, values, sensorName, color = Colors.background }: CsvButtonProps) => {
  const dispatch = useAppDispatch();

  const send = async (path: string) => {
    const { error } = await composeMail({ subject, recipients: [], body: '', attachments: [path] });
    if (!error) return;
    const noMailApp = 'Verify if the Mail app is installed and configured with your email';
    if (error === 'not_available')
      dispatch(toast({ title: 'Email sending failed', message: noMailApp, kind: 'error' }));
    else dispatch(toast({ title: 'Email send failed', message: error, kind: 'error' }));
  };

  const mailReadings = async () => {
    const name = createCSVFileName(sensorName);
    await tempSaveDataInCSVFile(chartCSV(values(), metaData), name);
    const path = tempCSVFilePath(name);
    // `send` ends when the mail composer has closed. Only then the file is removed, as a slow mail app may read it
    // late.
    await send(path);
    await files.remove(path);
  };

  const press = () => {
    if (!metaData.isSnapShotData) void mailReadings();
    else if (metaData.snapshotFilePath) void send(metaData.snapshotFilePath);
  };
  return <VTIconButton icon="email-outline" iconColor={color} onPress={press} testID="FEATURES/DEVICE/LIVE/BTN_MAIL" />;
};
