// In a browser the gesture system's touchable would be two buttons for the Tab key, and only one of them with a label.
export { TouchableOpacity as GestureTouchable } from 'react-native';
