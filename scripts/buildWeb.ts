// `tsx scripts/buildWeb.ts dist/web`; with EXPO_PUBLIC_SHOWROOM=1 the kit's showroom in place of the app.
import { buildWeb } from './lib/buildWeb';

buildWeb(process.argv[2] ?? 'dist/web', { showroom: process.env.EXPO_PUBLIC_SHOWROOM === '1' });
