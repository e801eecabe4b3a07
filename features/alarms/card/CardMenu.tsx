// Where the three dots of a card lead.
import { type ReactElement, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { pictures } from '@/assets/pictures';
import { useOpenRow } from '@/components/kit/VTFlashList/openRows';
import { MenuDots } from '@/components/kit/VTMenu/MenuDots';
import { VTMenu, type VTMenuItem } from '@/components/kit/VTMenu/VTMenu';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_ALARM_DIAGNOSIS, showDialog } from '@/core/feedback/dialogs';
import type { AppNavigation } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { AlarmAndVADiagnosisDialog } from '@/features/diagnosis/views';
import { useShowDeviceImages } from '@/features/device/photos/public';
import { AlarmCardTestIDs } from '../testIds';
import { AboutAlarms } from './AboutAlarms';
import type { AlarmCardProps } from './AlarmCard';
import { redirectOf } from './redirectOf';

const glyph = (type: 'AntDesign' | 'MaterialCommunityIcons', name: string) =>
  function Glyph() {
    return <VTIcon type={type} name={name} size={18} color={Colors.darkGrey} style={styles.glyph} />;
  };

const notesGlyph = glyph('AntDesign', 'file-add');
const imagesGlyph = glyph('MaterialCommunityIcons', 'image-multiple-outline');

const useItems = (props: AlarmCardProps): VTMenuItem[] => {
  const { alarm, selectedAlarmPhase } = props;
  const { alarm_id, name, device_ids } = alarm;
  const redirect = redirectOf(props);
  const dispatch = useAppDispatch();
  const navigation = useNavigation<AppNavigation>();
  const showDeviceImages = useShowDeviceImages(navigation, 'AlarmsStack');

  const onDiagnosisButtonPress = () =>
    dispatch(
      showDialog({
        id: DIALOG_ALARM_DIAGNOSIS,
        buttons: [],
        isDismissible: true,
        customComponentJSXElement: (
          <AlarmAndVADiagnosisDialog
            selectedDiagnosis="alarms"
            alarmOrEventId={alarm_id}
            selectedAlarmPhase={selectedAlarmPhase}
            about={<AboutAlarms alarms={[alarm]} />}
          />
        ),
      }),
    );
  const onAlarmNotesButtonPress = () =>
    navigation.navigate('AlarmsStack', {
      screen: 'AlarmNotesScreen',
      params: { alarmId: alarm_id, alarmName: name, selectedAlarmPhase },
    });
  const onDeviceImagesButtonPress = () => showDeviceImages(device_ids);
  return [
    ...(device_ids.some(Boolean)
      ? [{ title: redirect.title, leadingIcon: pictures.vibration_analysis_large, onPress: redirect.open }]
      : []),
    { title: 'Show Diagnosis', leadingIcon: pictures.diagnosis, onPress: onDiagnosisButtonPress },
    { title: 'Alarm Notes', leadingIcon: notesGlyph, onPress: onAlarmNotesButtonPress },
    { title: 'Device Images', leadingIcon: imagesGlyph, onPress: onDeviceImagesButtonPress },
  ];
};

interface OpenedMenuProps extends AlarmCardProps {
  isOpen: boolean;
  close: () => void;
  trigger: ReactElement;
  testID: string;
}

const OpenedMenu = ({ isOpen, close, trigger, testID, ...props }: OpenedMenuProps) => {
  // Else it would stand beside another alarm once a new one has moved the rows.
  useOpenRow(String(props.alarm.alarm_id), isOpen);
  return (
    <VTMenu visible={isOpen} onDismiss={close} triggerComponent={trigger} items={useItems(props)} testID={testID} />
  );
};

/** The three dots. Thousands of cards have them, so the menu itself is made when it is first asked for. */
export const CardMenu = (props: AlarmCardProps) => {
  const { alarm_id: id, name } = props.alarm;
  const [menu, setMenu] = useState<{ id: number; isOpen: boolean }>();
  const testID = `${AlarmCardTestIDs.ALARM_CARD}/${name || '--'}/MENU`;
  const trigger = <MenuDots onPress={() => setMenu({ id, isOpen: true })} style={styles.trigger} testID={testID} />;
  // A row that is used again for another alarm has its menu closed.
  if (menu?.id !== id) return trigger;
  return (
    <OpenedMenu
      {...props}
      isOpen={menu.isOpen}
      close={() => setMenu({ id, isOpen: false })}
      trigger={trigger}
      testID={testID}
    />
  );
};

const styles = StyleSheet.create({
  glyph: { marginHorizontal: 3 },
  trigger: { height: 44 },
});
