// The one link that waits to be acted on.
import { action } from '@/core/sagas/operation';

export interface IncomingLink {
  url: string;
  /** The link's query values by key; passwords and codes among them. */
  otherInfo: Record<string, string>;
}

export const UniversalLinkingActions = {
  universalLinkingProgress: action('FEATURES/UNIVERSAL-LINKING/PROGRESS'),
  universalLinkingSuccess: action('FEATURES/UNIVERSAL-LINKING/CREATE/SUCCESS', (payload: IncomingLink) => ({
    payload,
  })),
  universalLinkingFailure: action('FEATURES/UNIVERSAL-LINKING/CREATE/FAILURE', (error: unknown) => ({ error })),
  resetUniversalLinkingState: action('FEATURES/UNIVERSAL-LINKING/CREATE/RESET'),
  universalLinkingPushNotifOpened: action('FEATURES/UNIVERSAL-LINKING/PN_OPENED', (url: string) => ({ url })),
  inAppURLRedirection: action('FEATURES/UNIVERSAL-LINKING/IN_APP_URL_REDIRECTION', (url: string) => ({ url })),
};

export const UniversalLinkingActionTypes = {
  UNIVERSAL_LINKING_PROGRESS: UniversalLinkingActions.universalLinkingProgress.type,
  UNIVERSAL_LINKING_PUSH_NOTIF_OPENED: UniversalLinkingActions.universalLinkingPushNotifOpened.type,
  IN_APP_URL_REDIRECTION: UniversalLinkingActions.inAppURLRedirection.type,
  UNIVERSAL_LINKING_SUCCESS: UniversalLinkingActions.universalLinkingSuccess.type,
  UNIVERSAL_LINKING_FAILURE: UniversalLinkingActions.universalLinkingFailure.type,
  UNIVERSAL_LINKING_RESET: UniversalLinkingActions.resetUniversalLinkingState.type,
} as const;
