import { useEffect, useState } from 'react';

/** How far the query of a widget has come. */
export interface WidgetQueryOutput<T = unknown> {
  resultSet?: T;
  isLoading: boolean;
  error?: unknown;
}

type Ask<T> = () => Promise<T>;

/**
 * Asks once for each `ask`, which its owner memoizes, and waits while there is none.
 * What comes late for an older one, such as that of another organisation, is dropped.
 */
export const useAnswer = <T>(ask: Ask<T> | undefined): WidgetQueryOutput<T> => {
  const [answer, setAnswer] = useState<{ ask: Ask<T>; resultSet?: T; error?: unknown }>();
  useEffect(() => {
    if (!ask) return;
    let isOver = false;
    const keep = (outcome: { resultSet?: T; error?: unknown }) => {
      if (!isOver) setAnswer({ ask, ...outcome });
    };
    ask().then(
      resultSet => keep({ resultSet }),
      (error: unknown) => keep({ error: error ?? 'Unknown error' }),
    );
    return () => {
      isOver = true;
    };
  }, [ask]);
  if (!ask || answer?.ask !== ask) return { isLoading: true };
  return { isLoading: false, resultSet: answer.resultSet, error: answer.error };
};
