// Answers inside the gesture area of a sheet or drawer, where the platform's own touchable may lose its press.
export { TouchableOpacity as GestureTouchable } from 'react-native-gesture-handler';
