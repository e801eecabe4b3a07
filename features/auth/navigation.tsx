// The screens of everybody who is not signed in.
import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { SafeScreen } from '@/components/screen-state/SafeScreen';
import { slidingStack } from '@/components/theme/slidingStack';
import type { AuthRoutes } from './routes';
import { LoginScreen } from './screens/LoginScreen';

const Stack = createStackNavigator<AuthRoutes>();

const VerificationEmailLink = onDemand(
  async () => (await import('./screens/VerificationEmailLink')).VerificationEmailLink,
);
const ResetPasswordContainer = onDemand(
  async () => (await import('./screens/ResetPasswordContainer')).ResetPasswordContainer,
);

/** The first screen of most users: its code comes with the app's own. */
export const AuthStackNavigator = () => (
  <SafeScreen>
    <Stack.Navigator initialRouteName="Login" screenOptions={slidingStack}>
      <Stack.Screen name="Login" component={LoginScreen} />
      <Stack.Screen name="VerificationEmailLink" component={VerificationEmailLink} />
      <Stack.Screen name="ResetPasswordContainer" component={ResetPasswordContainer} />
    </Stack.Navigator>
  </SafeScreen>
);
