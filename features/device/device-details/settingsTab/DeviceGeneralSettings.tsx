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

type TextKey = 'name' | 'description';

const Fixed = ({ label, value, testID }: { label: string; value?: string; testID: string }) => (
  <VTTextInput label={label} defaultValue={value || '--'} disabled testID={testID} />
);

interface EditedTextProps {
  name: TextKey;
  label: string;
  saved: string;
  isFixed: boolean;
  onDone: (change: Partial<Record<TextKey, string>>) => void;
  testID: string;
}

/** Each text has its own form, so that saving one neither checks nor saves what was typed into another. */
const EditedText = ({ name, label, saved, isFixed, onDone, testID }: EditedTextProps) => {
  const methods = useForm<Record<string, string>>({ defaultValues: { [name]: saved } });
  return (
    <VTForm methods={methods}>
      <VTTextInput
        label={label}
        defaultValue={saved}
        disabled={isFixed}
        form={{ enabled: true, name, rules: validation[name] }}
        inLineEdit={{ enabled: true, onDonePress: () => onDone({ [name]: methods.getValues(name) }) }}
        testID={testID}
      />
    </VTForm>
  );
};

const Texts = ({ device, testID }: { device: DeviceRecord; testID: string }) => {
  const dispatch = useAppDispatch();
  const { slug = '' } = useSlugContext();
  const deviceId = useAppSelector(state => selectDeviceDetails(state).deviceId) ?? device.id;
  const canEdit = useCheckAccess(DEVICE.SENSOR_SETTINGS) === AccessPermit.ALLOW;
  const saved = { name: device.name, description: device.description ?? '' };
  // The cloud expects name and description together.
  const save = (change: Partial<typeof saved>) => {
    const { name: deviceName, description } = { ...saved, ...change };
    dispatch(
      DeviceSettingsAction.updateDeviceSettings({ slug, id: deviceId, deviceName, description, isShowProgress: true }),
    );
  };
  // A field keeps its own text. The key replaces it when the saved text has changed.
  return (
    <>
      <EditedText
        key={`name ${saved.name}`}
        name="name"
        label="Device Name"
        saved={saved.name}
        // Names of sensors in a powertrain are given by the powertrain.
        isFixed={!canEdit || Boolean(device.is_in_powertrain)}
        onDone={save}
        testID={`${testID}/INPUT_DEVICE_NAME`}
      />
      <EditedText
        key={`description ${saved.description}`}
        name="description"
        label="Device Description"
        saved={saved.description}
        isFixed={!canEdit}
        onDone={save}
        testID={`${testID}/INPUT_DEVICE_DESCRIPTION`}
      />
    </>
  );
};

export const DeviceGeneralSettings = ({ testID }: { testID: string }) => {
  const device = useLastDevice();
  if (!device) return null;
  return (
    <VTView style={styles.body}>
      <Texts device={device} testID={testID} />
      <Fixed label="Interface" value={device.device_type} testID={`${testID}/INPUT_INTERFACE`} />
      <Fixed label="Serial Number" value={device.serial_number} testID={`${testID}/INPUT_SR_NUMBER`} />
      <CanAccess action={DEVICE.APPLY_FIRMWARE}>
        <Fixed label="Firmware Version" value={device.firmware_version} testID={`${testID}/INPUT_FIRMWARE_VERSION`} />
      </CanAccess>
    </VTView>
  );
};
