// What one dispatched action costs while all watchers run.
import { join } from 'node:path';
import { runBundled } from './lib/runBundled';

void runBundled(join(__dirname, 'store/measure.ts'));
