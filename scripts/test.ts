// `npm test`: every check, then people's ways through the built app, in a browser and as phones run it.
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

const phoneWalks = async (): Promise<Outcome> => {
  const { output } = await runTool(['--import', 'tsx', 'phone/everyWalk.ts'], { echo: true });
  return { name: 'Phone walks', ...readTotal(output), output: '' };
};

const test = async () => {
  installChromium();
  makeBridgePage();
  const outcomes = await Promise.all([checkWithoutBrowser(), timed(webBuild())]);
  const built = outcomes[1].failed === 0;
  const flows = built ? [await timed(browserFlows())] : [];
  closeWithTotal([...outcomes.flat(), ...flows, await timed(phoneWalks())]);
};

endAllWithThisProcess();
test().catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
