// The clock of a long read: what each step takes, what overruns, and what is left.
import { useEffect, useMemo, useReducer, useRef, useState } from 'react';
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

export const secondsOf = (steps: readonly Live2VAProgressStep[]): number =>
  steps.reduce((sum, { estTimeSeconds }) => sum + estTimeSeconds, 0);

const tickMs = 250;

export const useProgress = (initialSteps: readonly Live2VAProgressStep[]) => {
  const [steps, change] = useReducer(changeSteps, initialSteps);
  const isUnknown = steps.some(({ status }) => status === 'ERROR') || steps.every(({ status }) => status === 'SUCCESS');
  const left = useMemo(() => secondsOf(steps.filter(({ status }) => unfinished.includes(status))), [steps]);
  const current = steps.find(({ status }) => active.includes(status))?.id;
  const [remaining, setRemaining] = useState(left);
  const [countedFrom, setCountedFrom] = useState(left);
  if (countedFrom !== left) {
    setCountedFrom(left);
    setRemaining(left);
  }

  // As the step stands when it becomes the current one: its estimate grows while it is tried again.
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

  useEffect(() => {
    const ticking = setInterval(() => setRemaining(seconds => seconds - tickMs / 1000), tickMs);
    return () => clearInterval(ticking);
  }, []);

  return { steps, change, isUnknown: isUnknown || remaining <= 0, remaining, total: secondsOf(steps) };
};
