import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import { type FieldValues, useForm, type UseFormReturn } from 'react-hook-form';
import { PaperProvider } from 'react-native-paper';
import { VTForm } from '@/components/kit/VTForm/VTForm';
import { phoneRecords } from '@/core/phone/records';
import { VTTextInput } from './VTTextInput';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

let form: UseFormReturn<FieldValues>;

const Form = ({ children }: { children: ReactNode }) => {
  const methods = useForm();
  useEffect(() => {
    form = methods;
  }, [methods]);
  return <VTForm methods={methods}>{children}</VTForm>;
};

const draw = (element: ReactNode) => render(<Form>{element}</Form>, { wrapper: PaperProvider });
const type = (id: string, text: string) => act(async () => fireEvent.changeText(screen.getByTestId(id), text));
const validate = () =>
  act(async () => {
    await form.trigger();
  });

test('an e-mail loses its blanks in the form, and a wrong one shows its error', async () => {
  const rules = { pattern: { value: /^\S+@\S+$/, message: 'Enter a valid email' } };
  draw(<VTTextInput testID="EMAIL" form={{ enabled: true, name: 'email', rules }} />);
  await type('EMAIL', 'nobody');
  await validate();
  expect(screen.getByText('Enter a valid email')).toBeTruthy();
  await type('EMAIL', '  ada@acme.test ');
  expect(form.getValues('email')).toBe('ada@acme.test');
});

test('a rule sees what another field holds now', async () => {
  draw(
    <>
      <VTTextInput testID="PASSWORD" form={{ enabled: true, name: 'password' }} />
      <VTTextInput
        testID="AGAIN"
        form={{
          enabled: true,
          name: 'again',
          rules: watch => ({ validate: value => value === watch('password') || 'Passwords must match' }),
        }}
      />
    </>,
  );
  await type('PASSWORD', 'first');
  await type('AGAIN', 'second');
  await validate();
  expect(screen.getByText('Passwords must match')).toBeTruthy();
  // Corrected in the other field, the error goes by itself.
  await type('PASSWORD', 'second');
  expect(form.getFieldState('again').invalid).toBe(false);
});

test('a form error can be hidden, an error of the screen is always shown', async () => {
  draw(
    <VTTextInput
      form={{ enabled: true, name: 'name', rules: { required: 'Name is required' }, hideError: true }}
      formLessError="This name exists"
    />,
  );
  await validate();
  expect(form.getFieldState('name').invalid).toBe(true);
  expect(screen.queryByText('Name is required')).toBeNull();
  expect(screen.getByText('This name exists')).toBeTruthy();
});

test('the eye shows and hides a password', () => {
  phoneRecords.length = 0;
  draw(<VTTextInput testID="PASSWORD" type="password" />);
  const isHidden = () => screen.getByTestId('PASSWORD').props.secureTextEntry;
  const seen = [isHidden()];
  for (let press = 0; press < 2; press += 1) {
    fireEvent.press(screen.getByTestId('PASSWORD/BTN_EYE'));
    seen.push(isHidden());
  }
  expect(seen).toEqual([true, false, true]);
  expect(phoneRecords.map(({ args }) => args[0])).toEqual(['soft', 'light']);
});

test('a forced text stays until its owner changes it', async () => {
  const onChangeText = jest.fn();
  const { rerender } = render(<VTTextInput testID="COUNT" forceValue="12" onChangeText={onChangeText} />);
  await type('COUNT', '123');
  expect(onChangeText).toHaveBeenCalledWith('123');
  expect(screen.getByTestId('COUNT').props.value).toBe('12');
  rerender(<VTTextInput testID="COUNT" forceValue="13" />);
  expect(screen.getByTestId('COUNT').props.value).toBe('13');
});

test('an edit in place is taken only when the form is valid, and can be cancelled', async () => {
  const onDonePress = jest.fn();
  draw(
    <VTTextInput
      testID="NAME"
      defaultValue="Pump"
      form={{ enabled: true, name: 'name', rules: { required: 'Name is required' } }}
      inLineEdit={{ enabled: true, onDonePress }}
    />,
  );
  expect(screen.queryByTestId('NAME/BTN_DONE')).toBeNull();
  fireEvent(screen.getByTestId('NAME'), 'focus');
  await type('NAME', '');
  await act(async () => fireEvent.press(screen.getByTestId('NAME/BTN_DONE')));
  expect(onDonePress).not.toHaveBeenCalled();
  const emptied = screen.getByTestId('NAME');
  fireEvent.press(screen.getByTestId('NAME/BTN_CANCEL'));
  expect(form.getValues('name')).toBe('Pump');
  // A phone's field keeps what was typed: only another one shows the old text.
  expect(screen.getByTestId('NAME')).not.toBe(emptied);
  fireEvent(screen.getByTestId('NAME'), 'focus');
  await act(async () => fireEvent.press(screen.getByTestId('NAME/BTN_DONE')));
  expect(onDonePress).toHaveBeenCalledTimes(1);

  await type('NAME', 'Fan');
  fireEvent(screen.getByTestId('NAME'), 'blur');
  fireEvent.press(screen.getByTestId('NAME/BTN_CANCEL'));
  expect(form.getValues('name')).toBe('Pump');
  expect(screen.queryByTestId('NAME/BTN_DONE')).toBeNull();
});
