// Takes in every link that opens the app or is handed to it, and holds the latest one for whoever acts on it.
import { Platform } from 'react-native';
import { buffers, eventChannel, type EventChannel } from 'redux-saga';
import { all, call, fork, put, take, takeEvery } from 'typed-redux-saga';
import { IGNORE_UL_LIST } from '@/core/config/constants';
import { waitms } from '@/core/api/waitms';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { listenToLinks, readInitialLink } from '@/core/phone/links';
import type { ActionOf } from '@/core/sagas/operation';
import { formattedErrorMessage } from '@/core/utils/errors';
import { UniversalLinkingActions } from './actions';
import { describeLink, getQueryVariable, withoutSecrets } from './query';

const {
  universalLinkingProgress,
  universalLinkingSuccess,
  universalLinkingFailure,
  universalLinkingPushNotifOpened,
  inAppURLRedirection,
} = UniversalLinkingActions;

function* reportFailure(error: unknown) {
  const { name, message } = describeError(error);
  console.error('Universal Linking Error : ', JSON.stringify({ name, message }));
  yield* put(
    universalLinkingFailure(formattedErrorMessage(message, 'something went wrong', 'parsing deeplinking data')),
  );
}

function* handleLink(url: string) {
  if (url.trim() === '' || IGNORE_UL_LIST.includes(url)) return;
  yield* put(universalLinkingProgress());
  yield* call(waitms, 100);
  console.info(`handleDeepLink input url: ${withoutSecrets(url)}`);
  const link = { url, otherInfo: getQueryVariable(url) };
  // Android is still bringing the app to the front.
  if (Platform.OS === 'android') yield* call(waitms, 1000);
  console.info(`handleDeepLink parsed object from url: ${describeLink(link)}`);
  yield* put(universalLinkingSuccess(link));
}

function* handleSafely(url: string) {
  try {
    yield* handleLink(url);
  } catch (error) {
    yield* reportFailure(error);
  }
}

const openedLinks = (): EventChannel<string> => eventChannel(emit => listenToLinks(emit), buffers.expanding(1));

function* takeOpenedLinks() {
  const links = openedLinks();
  try {
    while (true) yield* handleSafely(yield* take(links));
  } catch (error) {
    VTBugsnag.notify('Universal linking event channel stopped due to error = ', error);
    yield* reportFailure(error);
  } finally {
    links.close();
  }
}

/** The phone names it for as long as the app runs, but after a failure all workflows begin anew. */
let openedLaunchLink: string | undefined;

function* takeLaunchLink() {
  try {
    const url = yield* call(readInitialLink);
    if (url === openedLaunchLink) return;
    if (!url) {
      console.info('Deep Link URL on app start is empty: ', url);
      return;
    }
    console.info('Received Deep Link URL on app start');
    yield* handleLink(url);
    openedLaunchLink = url;
  } catch (error) {
    yield* reportFailure(error);
  }
}

function* takeHandedLink({ url }: ActionOf<typeof universalLinkingPushNotifOpened | typeof inAppURLRedirection>) {
  if (!url) {
    console.info('Push notification/in-app redirection deep link URL is empty');
    return;
  }
  console.info('Push notification/in-app redirection deep link URL opened');
  yield* handleSafely(url);
}

export function* watchUniversalLinkingSaga() {
  yield* all([
    fork(takeOpenedLinks),
    fork(takeLaunchLink),
    takeEvery([universalLinkingPushNotifOpened.type, inAppURLRedirection.type], takeHandedLink),
  ]);
}
