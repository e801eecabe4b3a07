// Where the three dots of a card lead.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { pictures } from '@/assets/pictures';
import type { VTMenuItem } from '@/components/component';
import { VTIcon } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import { DIALOG_ALARM_DIAGNOSIS, showDialog } from '@/core/feedback/dialogs';
import type { AppNavigation } from '@/core/navigation';
import type { AlarmPhase, AlarmRecord } from '@/core/records/alarm';
import { useAppDispatch } from '@/core/store';
import { AlarmAndVADiagnosisDialog } from '../details/AlarmAndVADiagnosisDialog';
import { showDeviceImages } from '../details/showDeviceImages';

const glyph = (type: 'AntDesign' | 'MaterialCommunityIcons', name: string) =>
  function Glyph() {
    return <VTIcon type={type} name={name} size={18} color={Colors.darkGrey} style={styles.glyph} />;
  };

const notesGlyph = glyph('AntDesign', 'file-add');
const imagesGlyph = glyph('MaterialCommunityIcons', 'image-multiple-outline');

interface Redirect {
  title: string;
  open: () => void;
}

export const useCardMenu = (alarm: AlarmRecord, phase: AlarmPhase, redirect?: Redirect) => {
  const { alarm_id, name, device_ids } = alarm;
  // A row that is used again for another alarm has its menu closed.
  const [openedId, setOpenedId] = useState<number>();
  const dispatch = useAppDispatch();
  const navigation = useNavigation<AppNavigation>();
  const { slug } = useSlugContext();

  const onDiagnosisButtonPress = () =>
    dispatch(
      showDialog({
        id: DIALOG_ALARM_DIAGNOSIS,
        buttons: [],
        isDismissible: true,
        customComponentJSXElement: (
          <AlarmAndVADiagnosisDialog selectedDiagnosis="alarms" alarmOrEventId={alarm_id} selectedAlarmPhase={phase} />
        ),
      }),
    );
  const onAlarmNotesButtonPress = () =>
    navigation.navigate('AlarmsStack', {
      screen: 'AlarmNotesScreen',
      params: { alarmId: alarm_id, alarmName: name, selectedAlarmPhase: phase },
    });
  const onDeviceImagesButtonPress = () => {
    if (slug) void showDeviceImages(slug, device_ids, navigation, dispatch, 'AlarmsStack');
  };

  const items: VTMenuItem[] = [
    ...(redirect
      ? [{ title: redirect.title, leadingIcon: pictures.vibration_analysis_large, onPress: redirect.open }]
      : []),
    { title: 'Show Diagnosis', leadingIcon: pictures.diagnosis, onPress: onDiagnosisButtonPress },
    { title: 'Alarm Notes', leadingIcon: notesGlyph, onPress: onAlarmNotesButtonPress },
    { title: 'Device Images', leadingIcon: imagesGlyph, onPress: onDeviceImagesButtonPress },
  ];
  return {
    items,
    isOpen: openedId === alarm_id,
    open: () => setOpenedId(alarm_id),
    close: () => setOpenedId(undefined),
  };
};

const styles = StyleSheet.create({ glyph: { marginHorizontal: 3 } });
