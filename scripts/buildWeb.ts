import { buildWeb } from './lib/buildWeb';

buildWeb(process.argv[2] ?? 'dist/web');
