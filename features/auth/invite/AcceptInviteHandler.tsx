// Brings up the invitation's screen when its link has arrived and the user may act on it.
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatestRef } from '@/components/hooks';
import { UL_ACCEPT_INVITE } from '@/core/config/constants';
import { describeError } from '@/core/logging/describeError';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { loginActions } from '../login/actions';
import { AcceptInvite } from './AcceptInvite';
import { AcceptInviteScreenActions } from './actions';
import { signedInEmail } from './signedInEmail';

/** The screen underneath settles first. */
const showDelayMs = 200;

const useInvitationLink = () => {
  const dispatch = useAppDispatch();
  const link = useAppSelector(state => state.universalLinking);
  const { status, session } = useAppSelector(state => state.features.auth.login);
  const screen = useAppSelector(state => state.features.auth.acceptInviteScreen.status);
  const isInvitation = link.status === 'SUCCESS' && link.url.includes(UL_ACCEPT_INVITE);

  const act = useLatestRef((show: () => void) => {
    if (status === 'LOGGED_OUT' || status === 'NOT_LOGGED_IN') show();
    // A mistyped password or a reset that was asked for must not keep an invitation waiting.
    else if ((status === 'ERROR' || status === 'FORGOT_PASSWORD_CODE_SENT') && screen === 'INIT') {
      dispatch(loginActions.currentSessionNotAvailable());
    } else if (status === 'LOGGED_IN') {
      signedInEmail(session).then(
        email => isEmailEqual(email, link.otherInfo.email) && show(),
        (error: unknown) => console.warn('Nobody to accept the invitation:', describeError(error)),
      );
    }
  });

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

export const AcceptInviteHandler = memo(() => {
  const screen = useInvitationLink();
  if (screen === 'INIT') return null;
  // Hidden, not gone, while the user signs in: it goes on where it was.
  return (
    <View style={[StyleSheet.absoluteFill, screen === 'VISIBLE' ? null : styles.hidden]}>
      <AcceptInvite />
    </View>
  );
});

const styles = StyleSheet.create({ hidden: { display: 'none' } });
