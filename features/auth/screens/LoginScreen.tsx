import type { ScreenProps } from '@/core/navigation';
import { useState } from 'react';
import { AuthPage } from '../components/AuthPage';
import { EmailForm } from '../components/EmailForm';
import { PasswordForm } from '../components/PasswordForm';
import { useProviderOutcome } from '../login/useProviderOutcome';
import { useSignedOutLinks } from '../login/useSignedOutLinks';

export const LoginScreen = ({ navigation }: ScreenProps<'Login'>) => {
  const [email, setEmail] = useState('');
  const [step, setStep] = useState<'email' | 'password'>('email');
  const [loginInProgress, setLoginInProgress] = useState(false);

  const askForPassword = (storedEmail?: string) => {
    if (storedEmail) setEmail(storedEmail);
    setStep('password');
  };
  useSignedOutLinks(navigation, setLoginInProgress);
  useProviderOutcome({ askForPassword, setLoginInProgress });

  return (
    <AuthPage title="Log In">
      {step === 'password' ? (
        <PasswordForm email={email} onBackNav={() => setStep('email')} />
      ) : (
        <EmailForm setEmail={setEmail} loginInProgress={loginInProgress} />
      )}
    </AuthPage>
  );
};
