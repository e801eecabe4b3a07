import { registerRootComponent } from 'expo';
import { RootScreen } from '@/app/RootScreen';

registerRootComponent(RootScreen);
