import { ActivityIndicator } from 'react-native';
import { Colors } from '@/components/theme/Colors';

// For a whole page that waits.
export const VTProgressBar = () => <ActivityIndicator size="large" color={Colors.primary} />;
