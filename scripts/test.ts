// `npm test`: every check, then the browser flows against the built app and fresh local clouds.
import { makeBridgePage } from './lib/bridgePage';
import { checkWithoutBrowser } from './lib/checks';
import { installChromium } from './lib/browser';
import { endAllWithThisProcess } from './lib/processes';
import { closeWithTotal, readTotal, timed, type Outcome } from './lib/report';
import { oneCheck, runTool } from './lib/runTool';

const webBuild = () => oneCheck('Web build', ['--import', 'tsx', 'scripts/buildWeb.ts']);

const browserFlows = async (): Promise<Outcome> => {
  const { output } = await runTool(['--import', 'tsx', 'e2e/run.ts'], { echo: true });
  return { name: 'Browser flows', ...readTotal(output), output: '' };
};

const test = async () => {
  installChromium();
  makeBridgePage();
  const outcomes = await Promise.all([checkWithoutBrowser(), timed(webBuild())]);
  const built = outcomes[1].failed === 0;
  closeWithTotal([...outcomes.flat(), ...(built ? [await timed(browserFlows())] : [])]);
};

endAllWithThisProcess();
test().catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
