import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTForm } from '@/components/kit/VTForm/VTForm';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { Sample } from '@/components/showroom/Sample';

const emailRules = {
  required: 'Email is required',
  pattern: { value: /^[^\s@]+@[^\s@]+\.[^\s@]+$/, message: 'Enter a valid email' },
};
const passwordRules = {
  required: 'Password is required',
  minLength: { value: 8, message: 'Password should be between 8 to 64 characters long' },
};

const SampleForm = () => {
  const methods = useForm({ defaultValues: { email: '', password: '', repeated: '' } });
  const [sent, setSent] = useState('');
  return (
    <VTForm methods={methods}>
      <VTTextInput
        label="Email"
        keyboardType="email-address"
        form={{ enabled: true, name: 'email', rules: emailRules }}
        testID="SHOWROOM/EMAIL"
      />
      <VTTextInput
        label="Password"
        type="password"
        form={{ enabled: true, name: 'password', rules: passwordRules }}
        testID="SHOWROOM/PASSWORD"
      />
      <VTTextInput
        label="Retype password"
        type="password"
        form={{
          enabled: true,
          name: 'repeated',
          rules: watch => ({ validate: value => value === watch('password') || 'Passwords must match' }),
        }}
        testID="SHOWROOM/REPEATED"
      />
      <VTButton
        onPress={() => void methods.handleSubmit(({ email }) => setSent(email))()}
        style={{ marginTop: 12 }}
        testID="SHOWROOM/BTN_SUBMIT"
      >
        Sign up
      </VTButton>
      {sent ? <VTText>{`Sent for ${sent}`}</VTText> : null}
    </VTForm>
  );
};

const NameInPlace = () => {
  const methods = useForm({ defaultValues: { name: 'Pump 12' } });
  const [saved, setSaved] = useState('Pump 12');
  return (
    <VTForm methods={methods}>
      <VTTextInput
        label="Device name"
        defaultValue={saved}
        form={{ enabled: true, name: 'name', rules: { required: 'Name is required' } }}
        inLineEdit={{ enabled: true, onDonePress: getValues => setSaved(String(getValues('name'))) }}
        testID="SHOWROOM/NAME"
      />
      <VTText fontSize="h4">{`Saved name: ${saved}`}</VTText>
    </VTForm>
  );
};

export const InputsPage = () => (
  <>
    <Sample title="A form with rules">
      <SampleForm />
    </Sample>
    <Sample title="Edited in place">
      <NameInPlace />
    </Sample>
    <Sample title="Alone: filled, disabled, with an error, with a simple label">
      <VTTextInput label="Location" defaultValue="North hall" />
      <VTTextInput label="Serial number" defaultValue="KV-2041" disabled />
      <VTTextInput label="Group name" defaultValue="Hall" formLessError="A group of this name exists" />
      <VTTextInput label="Notes" simpleLabelOptions={{ enabled: true }} placeholder="What did you find?" multiline />
    </Sample>
  </>
);
