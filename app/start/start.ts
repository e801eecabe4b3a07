import './prepareProgram';
import { registerRootComponent } from 'expo';
import { HeadlessCheck } from './HeadlessCheck';

registerRootComponent(HeadlessCheck);
