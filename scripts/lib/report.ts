// One line for each finished check, its whole output only when it failed, and a total at the end.
export interface Outcome {
  name: string;
  passed: number;
  failed: number;
  output: string;
}

export const reportOutcome = ({ name, passed, failed, output }: Outcome, seconds: number) => {
  if (failed > 0) console.log(`\n${output.trimEnd()}\n`);
  console.log(`${failed > 0 ? 'FAIL' : 'pass'}  ${name}: ${passed} passed, ${failed} failed (${seconds.toFixed(0)} s)`);
};

export const timed = async (check: Promise<Outcome>) => {
  const startedAt = Date.now();
  const outcome = await check;
  reportOutcome(outcome, (Date.now() - startedAt) / 1000);
  return outcome;
};

/** The closing line of every run: readable by people and by the scripts that call this one. */
export const closeWithTotal = (outcomes: Outcome[]) => {
  const sum = (part: 'passed' | 'failed') => outcomes.reduce((total, outcome) => total + outcome[part], 0);
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
  process.exitCode = sum('failed') > 0 ? 1 : 0;
};

const total = /(\d+) passed, (\d+) failed\s*$/;

/** The counts that a run of ours closed with; one failure when it ended without them. */
export const readTotal = (output: string) => {
  const found = total.exec(output);
  return found ? { passed: Number(found[1]), failed: Number(found[2]) } : { passed: 0, failed: 1 };
};
