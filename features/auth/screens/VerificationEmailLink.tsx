// Confirms a sign-up with the code of its mailed link.
import { useCallback, useEffect, useState } from 'react';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { stripQueryParams } from '../links/query';
import { loginActions } from '../login/actions';
import { startLogout } from '../logout/actions';
import { usePermissionContext } from '@/core/identity/rights';
import { RegisterActions } from '../signUp/actions';
import { verificationOutcome } from '../signUp/verificationOutcome';
import { EmailVerificationFailed, VerificationLogoTextButton } from '../signUp/VerificationViews';

/** Long enough to read the message. */
const readingMs = 4000;

/** A link that opens while somebody is signed in belongs to another account. */
const useLogoutOfOtherUser = () => {
  const dispatch = useAppDispatch();
  const { slug, setSlug } = useSlugContext();
  const { setPermissions } = usePermissionContext();
  const [wasSignedIn] = useState(useAppSelector(state => state.features.auth.login.status === 'LOGGED_IN'));
  useEffect(() => {
    if (!wasSignedIn) return;
    const timer = setTimeout(() => dispatch(startLogout({ slug, setSlug, setPermissions })), readingMs);
    return () => clearTimeout(timer);
  }, [wasSignedIn, dispatch, slug, setSlug, setPermissions]);
};

export const VerificationEmailLink = ({ navigation }: ScreenProps<'VerificationEmailLink'>) => {
  const dispatch = useAppDispatch();
  const signUp = useAppSelector(state => state.features.auth.signup);
  const isMailSent = useAppSelector(state => state.features.auth.login.status === 'VERIFICATION_MAIL_SENT');
  const { url } = useAppSelector(state => state.universalLinking);
  const [{ email, code }] = useState(() => ({
    email: stripQueryParams('email', url) ?? '',
    code: stripQueryParams('code', url) ?? '',
  }));
  useLogoutOfOtherUser();

  useEffect(() => {
    dispatch(RegisterActions.onConfirmUser({ email, code }));
  }, [dispatch, email, code]);

  const navigateToLogin = useCallback(() => {
    dispatch(RegisterActions.resetToRegister());
    dispatch(loginActions.resetResendVerification());
    navigation.navigate('Login');
  }, [dispatch, navigation]);

  useEffect(() => {
    if (isMailSent) console.debug('>>>> VERIFICATION_MAIL_SENT Email sent success');
  }, [isMailSent]);

  const outcome = verificationOutcome(signUp);
  const isOver = outcome.leadsToLogin || isMailSent;
  useEffect(() => {
    if (!isOver) return;
    const timer = setTimeout(navigateToLogin, readingMs);
    return () => clearTimeout(timer);
  }, [isOver, navigateToLogin]);

  return outcome.offersMail ? (
    <EmailVerificationFailed emailId={email} errorMessage={outcome.message} navigateToLogin={navigateToLogin} />
  ) : (
    <VerificationLogoTextButton message={outcome.message} isButton={outcome.hasLoginButton} onPress={navigateToLogin} />
  );
};
