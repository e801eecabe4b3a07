// Busy machines are slow: what a screen test waits for gets longer than the library's second.
import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: 20_000 });
