// The screens of everybody who is not signed in.
import { createStackNavigator } from '@react-navigation/stack';
import { slidingStack } from '@/components/theme/slidingStack';
import type { AuthRoutes } from './routes';
import { LoginScreen } from './screens/LoginScreen';
import { ResetPasswordContainer } from './screens/ResetPasswordContainer';
import { VerificationEmailLink } from './screens/VerificationEmailLink';

const Stack = createStackNavigator<AuthRoutes>();

export const AuthStackNavigator = () => (
  <Stack.Navigator initialRouteName="Login" screenOptions={slidingStack}>
    <Stack.Screen name="Login" component={LoginScreen} />
    <Stack.Screen name="VerificationEmailLink" component={VerificationEmailLink} />
    <Stack.Screen name="ResetPasswordContainer" component={ResetPasswordContainer} />
  </Stack.Navigator>
);
