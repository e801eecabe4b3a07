import { createContext, useCallback, useContext, useEffect, useState } from 'react';
import { useSecondTries } from '@/components/hooks/useSecondTries';

/** Counts how often the dashboard was opened: each time all of its widgets ask anew. */
export const Openings = createContext(0);

/** Whether anybody looks at the dashboard. */
export const IsLookedAt = createContext(true);

/** How far the query of a widget has come. */
export interface WidgetQueryOutput<T = unknown> {
  resultSet?: T;
  isLoading: boolean;
  error?: unknown;
  /** Set when another try may succeed after a failure. */
  retry?: () => void;
}

/**
 * Runs the query. `occasion` changes whenever everything has to be read again, so nothing kept from an earlier one may
 * be used.
 */
export type Ask<T> = (occasion: string) => Promise<T>;

interface Answer<T> {
  ask: Ask<T>;
  resultSet?: T;
  error?: unknown;
  /** How often it has failed without an answer between. */
  failures: number;
}

/**
 * Runs `ask` once for each new function, so the caller has to memoize it; undefined means "wait". Late answers to an
 * older `ask` are dropped. When everything is read again, the last answer stays until the new one arrives.
 */
export const useAnswer = <T>(ask: Ask<T> | undefined): WidgetQueryOutput<T> => {
  const openings = useContext(Openings);
  const [tries, setTries] = useState(0);
  const [answer, setAnswer] = useState<Answer<T>>();
  useEffect(() => {
    if (!ask) return;
    let isOver = false;
    const keep = (outcome: { resultSet?: T; error?: unknown }) => {
      if (isOver) return;
      setAnswer(last => {
        const before = last?.ask === ask ? last.failures : 0;
        return { ask, ...outcome, failures: outcome.error === undefined ? 0 : before + 1 };
      });
    };
    ask(`${openings} ${tries}`).then(
      resultSet => keep({ resultSet }),
      (error: unknown) => keep({ error: error ?? 'Unknown error' }),
    );
    return () => {
      isOver = true;
    };
  }, [ask, openings, tries]);
  const tryAgain = useCallback(() => setTries(count => count + 1), []);
  const retry = useCallback(() => {
    setAnswer(undefined);
    tryAgain();
  }, [tryAgain]);
  useSecondTries(answer, useContext(IsLookedAt), tryAgain);
  if (!ask || answer?.ask !== ask) return { isLoading: true };
  const { resultSet, error } = answer;
  return { isLoading: false, resultSet, error, retry: error === undefined ? undefined : retry };
};
