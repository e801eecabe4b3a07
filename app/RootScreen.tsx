import { Text } from 'react-native';

export const RootScreen = () => <Text>Veltrane</Text>;
