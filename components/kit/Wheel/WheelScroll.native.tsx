/** Android would give the finger to the sheet around a wheel, which drags it: this one keeps what it has begun. */
export { ScrollView as WheelScroll } from 'react-native-gesture-handler';
