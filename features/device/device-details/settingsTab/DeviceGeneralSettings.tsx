import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { VTForm } from '@/components/kit/VTForm/VTForm';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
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
  /** Learns the new text and the one that the user began with. */
  onDone: (name: TextKey, text: string, before: string) => void;
  testID: string;
}

/** Each text has its own form, so that saving one neither checks nor saves what was typed into another. */
const EditedText = ({ name, label, saved, isFixed, onDone, testID }: EditedTextProps) => {
  const [begun, setBegun] = useState(saved);
  const methods = useForm<Record<string, string>>({ values: { [name]: begun } });
  const typed = useWatch({ control: methods.control, name });
  useUnsavedText(typed !== undefined && typed !== begun, `the ${label.toLowerCase()} in "Settings"`);
  // What is being typed stays when somebody else changes the saved text meanwhile.
  if (saved !== begun && (typed === begun || typed === saved)) setBegun(saved);
  return (
    <VTForm methods={methods}>
      <VTTextInput
        // The field keeps its own text: another one to begin with needs another field.
        key={begun}
        label={label}
        defaultValue={begun}
        disabled={isFixed}
        form={{ enabled: true, name, rules: validation[name] }}
        inLineEdit={{ enabled: true, onDonePress: () => onDone(name, methods.getValues(name) ?? '', begun) }}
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
  // The other text isn't sent along: somebody else may have changed it.
  const save = (name: TextKey, text: string, before: string) => {
    const change = name === 'name' ? { deviceName: text } : { description: text };
    const request = { slug, id: deviceId, ...change, before: { [name]: before }, isShowProgress: true };
    dispatch(DeviceSettingsAction.updateDeviceSettings(request));
  };
  return (
    <>
      <EditedText
        name="name"
        label="Device Name"
        saved={device.name}
        // Names of sensors in a powertrain are given by the powertrain.
        isFixed={!canEdit || Boolean(device.is_in_powertrain)}
        onDone={save}
        testID={`${testID}/INPUT_DEVICE_NAME`}
      />
      <EditedText
        name="description"
        label="Device Description"
        saved={device.description ?? ''}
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
