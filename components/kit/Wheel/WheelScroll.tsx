export { ScrollView as WheelScroll } from 'react-native';
