// `npm run check`: everything but the browser flows.
import { makeBridgePage } from './lib/bridgePage';
import { checkWithoutBrowser } from './lib/checks';
import { endAllWithThisProcess } from './lib/processes';
import { closeWithTotal } from './lib/report';

endAllWithThisProcess();
makeBridgePage();
void checkWithoutBrowser().then(closeWithTotal);
