// Starts the showroom in place of the app. Ordinary builds leave it out.
import { registerRootComponent } from 'expo';
import { Showroom } from './Showroom';

registerRootComponent(Showroom);
