/*
 * Draws a panel that folds out to show the identity and firmware versions of the connected sensor.
 * One list of labelled rows feeds both the drawn lines and the copied text, so the two can't
 * differ in content or order. Opening the panel of a sensor without any version explains this in a
 * dialog, once by itself and afterwards through an info button. Copying is a separate hook, which
 * holds the short acknowledgement and its timer.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { CopyTextWithAck } from '@/components/kit/Chat/CopyTextWithAck';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { DIALOG_NO_FW_VERSION_IN_DEV_INFO, showDialog } from '@/core/feedback/dialogs';
import { describeError } from '@/core/logging/describeError';
import { copyText } from '@/core/phone/clipboard';
import { useAppDispatch } from '@/core/store';
import type { DevInfoData } from '../setup/devInfo';

const message = "This device's FW version does not support sharing firmware details with the mobile app via BLE.";
/**
 * Built once, as nothing in it depends on the sensor. The button has nothing to do of its own,
 * hence the empty handler.
 */
const noVersionsDialog = {
  id: DIALOG_NO_FW_VERSION_IN_DEV_INFO,
  title: 'Info',
  message,
  buttons: [{ text: 'Ok', onPress: () => undefined }],
  isDismissible: true,
};

/**
 * The order is a contract: DeviceInfoView takes the first row as the serial number, the second as
 * the MAC, and draws the rest as versions below the divider. A new row that isn't a version needs
 * a change there too. The tuple type from `as const` lets the rows be taken apart by position.
 */
const rowsOf = (info: DevInfoData) =>
  [
    ['Serial Number', info.serialNo],
    ['BLE Mac', info.bleMac],
    ['Primary MCU FW Version', info.primaryMcuFWVersion],
    ['Secondary MCU FW Version', info.secondaryMcuFWVersion],
    ['Modem FW Version', info.modemFWVersion],
  ] as const;

/**
 * An empty string shows as '--' just like a missing value, because `||` is used and not `??`. The
 * copied text follows the same rule.
 */
const InfoDetailTextView = ({ label, value }: { label: string; value?: string }) => (
  <VTView style={styles.row}>
    <VTText fontSize="h4" color={Colors.darkGrey}>{`${label}: `}</VTText>
    <VTText fontSize="h4" numberOfLines={4} style={styles.value}>
      {value || '--'}
    </VTText>
  </VTView>
);

/**
 * How long the acknowledgement stays after the last successful copy.
 */
const copiedMs = 1500;

/**
 * Copies all rows, one "label: value" per line, and tells for a short time that it worked. The
 * rows are built at the press, from the info of the latest draw.
 */
const useCopy = (info: DevInfoData) => {
  const [isCopied, setCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops the timer when the panel goes away, so it doesn't set state afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);
  const copy = async () => {
    const lines = rowsOf(info).map(([label, value]) => `${label}: ${value || '--'}`);
    try {
      await copyText(lines.join('\n'));
    } catch (error) {
      console.warn('The device info was not copied:', describeError(error));
      // Leaves before the haptics and the acknowledgement, so a failed copy never looks like a
      // successful one. The error is caught here because the button drops the promise.
      return;
    }
    VTHapticFeedback.success();
    setCopied(true);
    // Without this, the timer of an earlier copy would end the new acknowledgement early: after
    // copies at 0 and 1000 ms it would vanish at 1500 instead of 2500.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setCopied(false), copiedMs);
  };
  return { isCopied, copy };
};

/** Which sensor this is and what runs on it, for support and for curious people. */
export const DeviceInfoView = ({ devInfoData: info = {} }: { devInfoData?: DevInfoData }) => {
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  // A ref and not state, since remembering that the dialog was shown needs no new draw. It lasts
  // as long as the panel is mounted.
  const wasTold = useRef(false);
  const { isCopied, copy } = useCopy(info);
  // One known version is enough: the dialog and the info button are for sensors that tell none of
  // the three.
  const hasVersions = Boolean(info.primaryMcuFWVersion || info.secondaryMcuFWVersion || info.modemFWVersion);
  const explain = () => dispatch(showDialog(noVersionsDialog));
  const toggle = () => {
    if (isOpen) VTHapticFeedback.light();
    else VTHapticFeedback.soft();
    setOpen(!isOpen);
    // Here `isOpen` is still the value from before the press, so true means the panel is just
    // closing. The dialog is therefore for the first opening only, and only without versions.
    if (isOpen || hasVersions || wasTold.current) return;
    wasTold.current = true;
    explain();
  };
  // Relies on the row order in rowsOf.
  const [serial, mac, ...versions] = rowsOf(info);
  return (
    <VTView style={styles.panel}>
      <VTView style={styles.bar}>
        <Pressable role="button" onPress={toggle} style={styles.toggle} testID="FEATURES/DEVICE/LIVE/DEVICE_INFO">
          <VTText fontWeight="medium">{`${isOpen ? 'Hide' : 'Show'} Device Info`}</VTText>
          <VTExpandCollapseArrow type="caret" state={isOpen ? 'expanded' : 'collapsed'} />
        </Pressable>
        {isOpen ? (
          <Pressable
            role="button"
            onPress={() => void copy()}
            style={styles.toggle}
            testID="FEATURES/DEVICE/LIVE/COPY_DEVICE_INFO"
          >
            <CopyTextWithAck
              copyAcknowledged={isCopied}
              copyTextColor={Colors.primaryVariant}
              copyIconColors={{ beforeCopy: Colors.primaryVariant }}
            />
          </Pressable>
        ) : null}
      </VTView>
      <VTCollapsible isOpen={isOpen}>
        <VTView style={styles.details}>
          <InfoDetailTextView label={serial[0]} value={serial[1]} />
          <InfoDetailTextView label={mac[0]} value={mac[1]} />
          <VTView style={styles.bar}>
            <VTView style={styles.divider} />
            {hasVersions ? null : (
              <VTTooltipButton
                tooltip="Info"
                iconButtonProps={{
                  iconType: 'MaterialCommunityIcons',
                  iconName: 'information-outline',
                  iconColor: Colors.primaryVariant,
                }}
                size={20}
                onPress={explain}
                testID="FEATURES/DEVICE/LIVE/NO_VERSIONS"
              />
            )}
          </VTView>
          {versions.map(([label, value]) => (
            <InfoDetailTextView key={label} label={label} value={value} />
          ))}
        </VTView>
      </VTCollapsible>
    </VTView>
  );
};

const styles = StyleSheet.create({
  panel: { backgroundColor: Colors.background, paddingHorizontal: 16, marginBottom: 10 },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 24 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48 },
  details: { paddingBottom: 14, gap: 6 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  value: { flexShrink: 1, textAlign: 'right' },
  divider: { flex: 1, height: 1, backgroundColor: Colors.borderGrey },
});
