/*
 * Shows a field that lets the user import a file of narrowbands, with the imported rows listed
 * beneath it. A press runs importManualNarrowband, which picks, checks and parses the file; its
 * rows and file name are then dispatched to the powertrain form. The field's label and
 * NarrowbandsList both read from that form, so nothing is passed between them directly.
 */
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { selectPowertrainForm } from '../selectors';
import { PowertrainTestIDs } from '../testIds';
import { importManualNarrowband } from './importManualNarrowband';
import { NarrowbandsList } from './NarrowbandsList';

export const NarrowbandImport = () => {
  const dispatch = useAppDispatch();
  const filename = useAppSelector(state => selectPowertrainForm(state).narrowbands?.filename);
  // The editor may close while the user looks for a file: what is picked then belongs to no other powertrain.
  const isOpen = useRef(false);
  useEffect(() => {
    // Set here and not just as the ref's first value: React's strict mode runs an effect, its
    // cleanup and the effect again in development, and the flag must come back to true.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const onImportManualNarrowband = async () => {
    try {
      const imported = await importManualNarrowband(dispatch);
      // An undefined result means a cancel, a refusal or a failed read, and the form then keeps
      // what it had.
      if (imported && isOpen.current) dispatch(PowertrainActions.addNarrowbands(imported.rows, imported.filename));
    } catch (error) {
      // Errors of picking and reading are caught inside importManualNarrowband, so this mainly
      // sees a dispatch that throws.
      VTBugsnag.notify('ImportManualNarrowband Error: ', error);
    }
  };
  return (
    <VTView style={styles.section}>
      <VTText fontWeight="semiBold">Import Manual Narrowbands</VTText>
      <Pressable
        onPress={() => void onImportManualNarrowband()}
        role="button"
        aria-label={PowertrainTestIDs.IMPORT_NARROWBANDS}
        testID={PowertrainTestIDs.IMPORT_NARROWBANDS}
        style={styles.field}
      >
        <VTText numberOfLines={1} color={filename ? undefined : Colors.disabledText} style={styles.name}>
          {filename || 'Select File'}
        </VTText>
        <VTIcon type="MaterialCommunityIcons" name="paperclip" size={20} color={Colors.darkGrey} />
      </Pressable>
      <NarrowbandsList />
    </VTView>
  );
};

const styles = StyleSheet.create({
  section: { gap: 8 },
  field: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderColor: Colors.borderGrey,
  },
  name: { flexShrink: 1 },
});
