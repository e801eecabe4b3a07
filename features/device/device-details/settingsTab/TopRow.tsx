/*
 * Draws the head of the settings tab from the device details in the store: name and status at the
 * start, and a reboot button at the end for users with that right. A press joins the slug from the
 * context and the id from the store into one rebootDevice action.
 */
import { pictures } from '@/assets/pictures';
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { DEVICE } from '@/core/identity/rightNames';
import { CanAccess } from '@/components/access/CanAccess';
import { selectDeviceDetails, rebootDeviceActions } from '@/features/device/records/public';
import { DeviceDetailsStatusAndNameView } from '@/features/device/asset-status/views';
import { styles } from './styles';

/** Which sensor this is, and a button that lets the cloud reboot it. */
export const TopRow = ({ testID }: { testID?: string }) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  // The name waits for SUCCESS or ERROR. After an error there may be no record, hence the optional
  // access to its name.
  const { status, device, deviceId } = useAppSelector(selectDeviceDetails);
  const reboot = () => {
    // Without a slug or an id nothing is sent. Testing for undefined lets an id of 0 through,
    // which a plain falsy test would stop.
    if (!slug || deviceId === undefined) return;
    const params = { payload: { set_device_state: 'reboot' } };
    dispatch(rebootDeviceActions.rebootDevice({ slug, device_id: deviceId, params }));
  };
  return (
    <VTView style={styles.top}>
      <VTView style={styles.name}>
        {status === 'SUCCESS' || status === 'ERROR' ? (
          <DeviceDetailsStatusAndNameView deviceName={device?.name} deviceData={device} />
        ) : null}
      </VTView>
      <VTView style={styles.reboot}>
        <CanAccess action={DEVICE.REBOOT}>
          <VTTooltipButton
            tooltip="Reboot"
            imageButtonProps={{ imageSource: pictures.reboot_arrow }}
            size={32}
            onPress={reboot}
            enableHaptics
            testID={`${testID}/BTN_REBOOT`}
          />
        </CanAccess>
      </VTView>
    </VTView>
  );
};
