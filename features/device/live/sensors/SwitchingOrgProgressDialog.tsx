/*
 * Draws the content of a dialog that names the old and the new organisation above an endless
 * progress bar. It has no button and no state, so whoever shows it must also take it away.
 */
import { StyleSheet } from 'react-native';
import { SmartBoldText } from '@/components/kit/SmartBoldText/SmartBoldText';
import { VTDialogTitleStrip } from '@/components/kit/VTHeader/VTDialogTitleStrip';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTView } from '@/components/kit/VTView/VTView';

/**
 * Asks only for a name, so any organisation object that has one fits.
 */
interface Named {
  name: string;
}

export const SwitchingOrgProgressDialog = ({ prevOrg, newOrg }: { prevOrg: Named; newOrg: Named }) => (
  <VTView>
    <VTDialogTitleStrip dialogTitle="Switching organization" />
    <VTView style={styles.content}>
      <SmartBoldText
        text={`Switching organization from **${prevOrg.name}** to **${newOrg.name}** and fetching asset list for **${newOrg.name}**. Please wait.`}
      />
      <VTView style={styles.progress}>
        <VTProgress indeterminate />
      </VTView>
    </VTView>
  </VTView>
);

const styles = StyleSheet.create({ content: { padding: 16 }, progress: { height: 4, marginTop: 14 } });
