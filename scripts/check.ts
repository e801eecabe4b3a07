// `npm run check`: everything but the browser flows.
import { checkWithoutBrowser } from './lib/checks';
import { endAllWithThisProcess } from './lib/processes';
import { closeWithTotal } from './lib/report';

endAllWithThisProcess();
void checkWithoutBrowser().then(closeWithTotal);
