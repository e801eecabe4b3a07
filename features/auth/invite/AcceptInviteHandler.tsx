// Brings up the invitation's screen when its link has arrived and the user may act on it.
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { UL_ACCEPT_INVITE } from '@/core/config/constants';
import { toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { loginActions } from '../login/actions';
import type { LoginStatus } from '../login/types';
import { AcceptInvite } from './AcceptInvite';
import { AcceptInviteScreenActions } from './actions';
import { signedInEmail } from './signedInEmail';
import { ACCEPT_INVITE_STATUS } from './types';

/** The screen underneath settles first. */
const showDelayMs = 200;

const firstPasswordHint =
  'This password is only for the first sign-in. Open the link in your invitation to choose your own.';

/** An earlier attempt that led nowhere, a mistyped password say, must not keep a new invitation waiting. */
const unfinished = new Set<LoginStatus>([
  'ERROR',
  'FORGOT_PASSWORD_CODE_SENT',
  'VERIFICATION_MAIL_SENT',
  'RESET_PASSWORD_REQUIRED',
]);

const useInvitationLink = () => {
  const dispatch = useAppDispatch();
  const link = useAppSelector(state => state.universalLinking);
  const { status, session } = useAppSelector(state => state.features.auth.login);
  const screen = useAppSelector(state => state.features.auth.acceptInviteScreen.status);
  const isInvitation = link.status === 'SUCCESS' && link.url.includes(UL_ACCEPT_INVITE);

  const act = useLatestRef((show: () => void) => {
    if (status === 'LOGGED_OUT' || status === 'NOT_LOGGED_IN') show();
    else if (status === 'LOGGED_IN') {
      signedInEmail(session).then(
        email => isEmailEqual(email, link.otherInfo.email) && show(),
        (error: unknown) => console.warn('Nobody to accept the invitation:', describeError(error)),
      );
    }
  });

  const startOver = useLatestRef(() => {
    if (unfinished.has(status)) dispatch(loginActions.currentSessionNotAvailable());
  });
  useEffect(() => {
    if (isInvitation) startOver.current();
  }, [isInvitation, link.url, startOver]);

  useEffect(() => {
    if (!isInvitation) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    act.current(() => {
      if (!isOver) timer = setTimeout(() => dispatch(AcceptInviteScreenActions.setVisible()), showDelayMs);
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isInvitation, link.url, status, act, dispatch]);
  return screen;
};

const useFirstPassword = () => {
  const dispatch = useAppDispatch();
  const isRequired = useAppSelector(state => state.features.auth.login.status === 'RESET_PASSWORD_REQUIRED');
  const screen = useAppSelector(state => state.features.auth.acceptInviteScreen.status);
  const ask = useLatestRef(() => {
    // The invitation that waits for the sign-in has the form for a password of one's own.
    if (screen === 'INVISIBLE') dispatch(AcceptInviteScreenActions.setVisible());
    if (screen === 'INIT') dispatch(toast({ title: '', message: firstPasswordHint, kind: 'info' }));
  });
  useEffect(() => {
    if (isRequired) ask.current();
  }, [isRequired, ask]);
};

/** Logs when a signed-in user belongs to no organisation and the invitation failed: support will be asked about it. */
const useLostUserNote = () => {
  const isLost = useAppSelector(({ features: { auth, organisations } }) => {
    const { status, orgList } = organisations.orgList;
    const hasNoOrgs = status === 'ERROR' && orgList.length === 0;
    return (
      auth.login.status === 'LOGGED_IN' && auth.login.acceptInviteStatus === ACCEPT_INVITE_STATUS.ERROR && hasNoOrgs
    );
  });
  useEffect(() => {
    if (isLost) console.error('Accept Invite error, no orgs present!');
  }, [isLost]);
};

export const AcceptInviteHandler = memo(() => {
  const screen = useInvitationLink();
  useLostUserNote();
  useFirstPassword();
  if (screen === 'INIT') return null;
  // While the user signs in, the screen is only hidden, so that it continues where it was.
  return (
    <View style={[StyleSheet.absoluteFill, screen === 'VISIBLE' ? null : styles.hidden]}>
      <AcceptInvite />
    </View>
  );
});

const styles = StyleSheet.create({ hidden: { display: 'none' } });
