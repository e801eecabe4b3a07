import { VTDialogHeader } from '@/components/kit/VTDateTime/VTDialogHeader';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { type AlarmStatus, displayableAlarmStatusFullNameMap } from '@/core/records/alarm';
import { AlarmStatusMarkButton } from '../AlarmStatusMarkButton';

/** A dialog's title with the status that its alarms get. */
export const StatusHeader = ({ title, status }: { title: string; status: AlarmStatus }) => (
  <VTDialogHeader
    dialogTitle={title}
    rightComponent={
      <VTHStack style={{ alignItems: 'center', gap: 8 }}>
        <AlarmStatusMarkButton status={status} disabled isInEnterReasonDialog />
        <VTText fontWeight="semiBold">{displayableAlarmStatusFullNameMap[status]}</VTText>
      </VTHStack>
    }
  />
);
