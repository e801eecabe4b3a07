import { useForm } from 'react-hook-form';
import { VTForm, VTTextInput, VTView } from '@/components/core';
import { useSlugContext } from '@/core/contexts';
import type { DeviceRecord } from '@/core/records/device';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { CanAccess } from '@/components/access/CanAccess';
import { selectDeviceDetails, DeviceSettingsAction } from '@/features/device/records/public';
import { styles } from './styles';
import { useLastDevice } from './useLastDevice';
import { validation } from './validation';

interface Texts {
  name: string;
  description: string;
}

const Fixed = ({ label, value, testID }: { label: string; value?: string; testID: string }) => (
  <VTTextInput label={label} defaultValue={value || '--'} disabled testID={testID} />
);

const GeneralForm = ({ device, testID }: { device: DeviceRecord; testID: string }) => {
  const dispatch = useAppDispatch();
  const { slug = '' } = useSlugContext();
  const deviceId = useAppSelector(state => selectDeviceDetails(state).deviceId) ?? device.id;
  const canEdit = useCheckAccess(DEVICE.SENSOR_SETTINGS) === AccessPermit.ALLOW;
  const { name, description = '' } = device;
  const methods = useForm<Texts>({ defaultValues: { name, description } });

  const save = () => {
    const texts = methods.getValues();
    const request = {
      slug,
      id: deviceId,
      deviceName: texts.name,
      description: texts.description,
      isShowProgress: true,
    };
    dispatch(DeviceSettingsAction.updateDeviceSettings(request));
  };

  return (
    <VTForm methods={methods}>
      <VTTextInput
        label="Device Name"
        defaultValue={name}
        // The powertrain names its sensors.
        disabled={!canEdit || device.is_in_powertrain}
        form={{ enabled: true, name: 'name', rules: validation.name }}
        inLineEdit={{ enabled: true, onDonePress: save }}
        testID={`${testID}/INPUT_DEVICE_NAME`}
      />
      <VTTextInput
        label="Device Description"
        defaultValue={description}
        disabled={!canEdit}
        form={{ enabled: true, name: 'description', rules: validation.description }}
        inLineEdit={{ enabled: true, onDonePress: save }}
        testID={`${testID}/INPUT_DEVICE_DESCRIPTION`}
      />
      <Fixed label="Interface" value={device.device_type} testID={`${testID}/INPUT_INTERFACE`} />
      <Fixed label="Serial Number" value={device.serial_number} testID={`${testID}/INPUT_SR_NUMBER`} />
      <CanAccess action={DEVICE.APPLY_FIRMWARE}>
        <Fixed label="Firmware Version" value={device.firmware_version} testID={`${testID}/INPUT_FIRMWARE_VERSION`} />
      </CanAccess>
    </VTForm>
  );
};

export const DeviceGeneralSettings = ({ testID }: { testID: string }) => {
  const device = useLastDevice();
  if (!device) return null;
  // Fields keep their own text: a record that somebody changed needs new ones.
  return (
    <VTView style={styles.body}>
      <GeneralForm key={`${device.name}\n${device.description}`} device={device} testID={testID} />
    </VTView>
  );
};
