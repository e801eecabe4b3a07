// First step of the sign-in: the address decides how its user signs in.
import { useEffect, useMemo, useRef } from 'react';
import { Keyboard, View } from 'react-native';
import { useForm, type UseFormReturn } from 'react-hook-form';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTForm } from '@/components/kit/VTForm/VTForm';
import { VTTextInput, type VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { setNativeText } from '@/components/kit/VTTextInput/setNativeText';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { debounce } from '@/core/utils/debounce';
import { loginActions } from '../login/actions';
import { emailRules } from '../login/emailRules';
import { AuthProviderActions } from '../provider/actions';
import { PROVIDER_STATUS } from '../provider/reducer';
import { authCommonStyles } from './authCommonStyles';
import { EmailFormTestIDs } from './testIds';

interface EmailFormProps {
  setEmail: (email: string) => void;
  /** A federated sign-in is open in the in-app browser. */
  loginInProgress: boolean;
}

interface EmailValues {
  email: string;
}

/** Only the first press of a burst counts. */
const burstMs = 500;

const useSubmitEmail = (setEmail: (email: string) => void) => {
  const dispatch = useAppDispatch();
  const submit = useLatestRef((email: string) => {
    Keyboard.dismiss();
    dispatch(loginActions.setUserEmail(email));
    dispatch(AuthProviderActions.getProviderForDomain(email.split('@')[1] ?? ''));
    setEmail(email);
  });
  return useMemo(
    () => debounce((email: string) => submit.current(email), burstMs, { leading: true, trailing: false }),
    [submit],
  );
};

/** A link or a reset may name an address while this form is up: field and form then take it over. */
const useNamedAddress = (storedEmail: string, { getValues, setValue }: UseFormReturn<EmailValues>) => {
  const field = useRef<VTTextInputRef>(null);
  useEffect(() => {
    if (!storedEmail || getValues('email') === storedEmail) return;
    setValue('email', storedEmail);
    setNativeText(field.current?.textInput ?? null, storedEmail);
  }, [storedEmail, getValues, setValue]);
  return field;
};

export const EmailForm = ({ setEmail, loginInProgress }: EmailFormProps) => {
  const storedEmail = useAppSelector(state => state.features.auth.login.user.email) ?? '';
  const isLookingUp = useAppSelector(state => state.features.auth.provider.status === PROVIDER_STATUS.FETCHING);
  const methods = useForm<EmailValues>({ defaultValues: { email: storedEmail } });
  const submitEmail = useSubmitEmail(setEmail);
  const field = useNamedAddress(storedEmail, methods);

  const submit = methods.handleSubmit(({ email }) => {
    if (!loginInProgress) submitEmail(email);
  });

  return (
    <VTForm methods={methods}>
      <VTTextInput
        ref={field}
        label="Email"
        defaultValue={storedEmail}
        form={{ enabled: true, name: 'email', rules: emailRules }}
        autoFocus
        keyboardType="email-address"
        autoComplete="email"
        textContentType="username"
        returnKeyType="next"
        onSubmitEditing={() => void submit()}
        testID={EmailFormTestIDs.INPUT_EMAIL}
      />
      <View style={authCommonStyles.singleBtnParentRow}>
        <VTButton
          loading={loginInProgress || isLookingUp}
          onPress={() => void submit()}
          style={authCommonStyles.formDoneBtn}
          testID={EmailFormTestIDs.BTN_NEXT}
        >
          Next
        </VTButton>
      </View>
    </VTForm>
  );
};
