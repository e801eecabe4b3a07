// The clock of a long read: what each step takes, what overruns, and what is left.
import { useEffect, useReducer, useRef, useState } from 'react';
import type { Live2VAProgressStep, StepId, StepStatus } from './steps';

type Change = { done: StepId } | { failed: StepId } | { retrying: StepId };

const unfinished: readonly StepStatus[] = ['INIT', 'PROGRESS', 'RETRYING'];
const active: readonly StepStatus[] = ['PROGRESS', 'ERROR', 'RETRYING'];

const withStatus = (steps: readonly Live2VAProgressStep[], id: StepId, status: StepStatus, extraSeconds = 0) =>
  steps.map(step => (step.id === id ? { ...step, status, estTimeSeconds: step.estTimeSeconds + extraSeconds } : step));

export const changeSteps = (steps: readonly Live2VAProgressStep[], change: Change): readonly Live2VAProgressStep[] => {
  if ('failed' in change) return withStatus(steps, change.failed, 'ERROR');
  if ('retrying' in change) {
    const timeout = steps.find(({ id }) => id === change.retrying)?.timeoutSeconds;
    return withStatus(steps, change.retrying, timeout ? 'RETRYING' : 'ERROR', timeout);
  }
  const place = steps.findIndex(({ id }) => id === change.done);
  const next = place < 0 ? undefined : steps[place + 1];
  const done = withStatus(steps, change.done, 'SUCCESS');
  return next ? withStatus(done, next.id, 'PROGRESS') : done;
};

const secondsOf = (steps: readonly Live2VAProgressStep[]): number =>
  steps.reduce((sum, { estTimeSeconds }) => sum + estTimeSeconds, 0);

/** How the steps stand, and how long those that are left should take. */
export const useProgress = (initialSteps: readonly Live2VAProgressStep[]) => {
  const [steps, change] = useReducer(changeSteps, initialSteps);
  const isUnknown = steps.some(({ status }) => status === 'ERROR') || steps.every(({ status }) => status === 'SUCCESS');
  const current = steps.find(({ status }) => active.includes(status))?.id;

  // Read through a ref, so that the timers keep the estimate with which the step began: it grows while the step is
  // tried again.
  const stepsRef = useRef(steps);
  useEffect(() => {
    stepsRef.current = steps;
  });
  useEffect(() => {
    const step = stepsRef.current.find(({ id }) => id === current);
    if (!step || isUnknown) return;
    const retry = setTimeout(() => change({ retrying: step.id }), step.estTimeSeconds * 1000);
    const giveUp = setTimeout(() => change({ failed: step.id }), (step.estTimeSeconds + step.timeoutSeconds) * 1000);
    return () => {
      clearTimeout(retry);
      clearTimeout(giveUp);
    };
  }, [current, isUnknown]);

  const left = secondsOf(steps.filter(({ status }) => unfinished.includes(status)));
  return { steps, change, isUnknown, left, total: secondsOf(steps) };
};

const tickMs = 250;

/** Counts down, and begins anew where the estimate changes. */
export const useCountdown = (seconds: number): number => {
  const [remaining, setRemaining] = useState(seconds);
  const [countedFrom, setCountedFrom] = useState(seconds);
  if (countedFrom !== seconds) {
    setCountedFrom(seconds);
    setRemaining(seconds);
  }
  useEffect(() => {
    const ticking = setInterval(() => setRemaining(before => before - tickMs / 1000), tickMs);
    return () => clearInterval(ticking);
  }, []);
  return remaining;
};
