import '@/core/identity/authWindow';
import '@/app/start/prepareProgram';
import { registerRootComponent } from 'expo';
import { HeadlessCheck } from '@/app/start/HeadlessCheck';

registerRootComponent(HeadlessCheck);
