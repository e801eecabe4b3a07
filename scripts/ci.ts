// What `.ci/run` does on a clean checkout: the developers' own test command, then both phone bundles.
import { buildPhoneBundles } from './lib/phoneBundles';
import { endAllWithThisProcess, startProgram } from './lib/processes';
import { closeWithTotal, type Outcome, readTotal, timed } from './lib/report';

const npmTest = () =>
  new Promise<Outcome>(resolve => {
    const child = startProgram('npm', ['test'], { stdio: ['ignore', 'pipe', 'inherit'] });
    let output = '';
    child.stdout?.on('data', (text: Buffer) => {
      output += text.toString();
      process.stdout.write(text);
    });
    child.once('error', error => resolve({ name: 'npm test', passed: 0, failed: 1, output: error.message }));
    child.once('close', code => {
      const { passed, failed } = readTotal(output);
      resolve({ name: 'npm test', passed, failed: code === 0 ? failed : Math.max(failed, 1), output: '' });
    });
  });

const main = async () => {
  const tested = await npmTest();
  closeWithTotal([tested, await timed(buildPhoneBundles())]);
};

endAllWithThisProcess();
void main();
