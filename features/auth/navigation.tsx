// The screens of everybody who is not signed in.
import type { ParamListBase } from '@react-navigation/native';
import { CardStyleInterpolators, createStackNavigator } from '@react-navigation/stack';
import { LoginScreen } from './screens/LoginScreen';
import { ResetPasswordContainer } from './screens/ResetPasswordContainer';
import { VerificationEmailLink } from './screens/VerificationEmailLink';

const Stack = createStackNavigator<ParamListBase>();

const screenOptions = { headerShown: false, cardStyle: { flex: 1 }, cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS };

export const AuthStackNavigator = () => (
  <Stack.Navigator initialRouteName="Login" screenOptions={screenOptions}>
    <Stack.Screen name="Login" component={LoginScreen} />
    <Stack.Screen name="VerificationEmailLink" component={VerificationEmailLink} />
    <Stack.Screen name="ResetPasswordContainer" component={ResetPasswordContainer} />
  </Stack.Navigator>
);
