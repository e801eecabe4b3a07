import { REDIRECT_SIGN_IN_URL, UL_ACCEPT_INVITE, UL_FORGOT_PASSWORD, UL_VERIFY_EMAIL } from '@/core/config/constants';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { loginActions } from '../login/actions';
import { UniversalLinkingActions, type IncomingLink } from './actions';

export interface UniversalLinkingState extends IncomingLink {
  status: FetchStatus;
  /**
   * The link that was waiting when a sign-in provider's answer arrived as another link. It is acted on after that
   * answer.
   */
  earlier?: IncomingLink;
}

const initial: UniversalLinkingState = { status: 'INIT', url: '', otherInfo: {} };

const isSignInAnswer = ({ url }: IncomingLink): boolean => url.startsWith(REDIRECT_SIGN_IN_URL);

const earlierOf = ({ status, url, otherInfo, earlier }: UniversalLinkingState) =>
  status === 'SUCCESS' && !isSignInAnswer({ url, otherInfo })
    ? { earlier: { url, otherInfo } }
    : earlier && { earlier };

/** These links may need a log-out first, so they are kept over it. Any other link belongs to the user who logs out. */
const forWhoeverComes = [UL_VERIFY_EMAIL, UL_FORGOT_PASSWORD, UL_ACCEPT_INVITE];

export const universalLinkingReducer = reducerOf<UniversalLinkingState>(initial, on => {
  on(UniversalLinkingActions.universalLinkingProgress, state => ({
    ...initial,
    ...earlierOf(state),
    status: 'PROGRESS',
  }));
  on(UniversalLinkingActions.universalLinkingSuccess, ({ earlier }, { payload }) => ({
    status: 'SUCCESS',
    url: payload.url,
    otherInfo: payload.otherInfo,
    ...(earlier && isSignInAnswer(payload) && { earlier }),
  }));
  on(UniversalLinkingActions.universalLinkingFailure, () => ({ ...initial, status: 'ERROR' }));
  on(UniversalLinkingActions.resetUniversalLinkingState, ({ earlier }) =>
    earlier ? { ...earlier, status: 'SUCCESS' } : initial,
  );
  on(loginActions.logout, state =>
    state.status !== 'SUCCESS' || forWhoeverComes.some(part => state.url.includes(part)) ? state : initial,
  );
});
