import { useState } from 'react';
import { AuthPage } from '../components/AuthPage';
import { EmailForm } from '../components/EmailForm';
import { PasswordForm } from '../components/PasswordForm';
import { useProviderOutcome } from '../login/useProviderOutcome';
import { useSignedOutLinks } from '../login/useSignedOutLinks';
import type { AuthNavigation } from './authNavigation';

export const LoginScreen = ({ navigation }: { navigation: AuthNavigation }) => {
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
