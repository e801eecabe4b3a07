// What must stand before the first screen is drawn, in this order.
import '@/app/store/store';
import { enableFreeze, enableScreens } from 'react-native-screens';
import { Colors } from '@/components/theme/Colors';
import { captureOpeningPress } from '@/core/channels/openingPress';
import { routeConsoleToLogger } from '@/core/logging/logger';
import { crashReports } from '@/core/phone/crashReports';
import { pushMessaging } from '@/core/phone/push';
import { setScreenColours } from '@/core/phone/screenColours';
import { keepSplash } from '@/core/phone/splash';

keepSplash();
enableScreens(true);
enableFreeze(true);
routeConsoleToLogger();
setScreenColours({ toolbar: Colors.primaryVariant, controls: Colors.background, activeControl: Colors.tertiary });
crashReports.start();
// The drawer puts its own handler in place once it is up.
pushMessaging.handleBackgroundPush(({ messageId }) => console.log('Message handled in the background!', messageId));
// Android hands over the press that opened the app before anything is drawn.
captureOpeningPress();
