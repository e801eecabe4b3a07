// What a tab asks the cloud about the sensors of the selected powertrain.
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useSecondTries } from '@/components/hooks/useSecondTries';
import { useSlugContext } from '@/core/contexts';
import { describeError } from '@/core/logging/describeError';
import type { FetchStatus } from '@/core/reducer';

export type AskAboutSensors<Answer> = (slug: string, deviceIds: readonly number[]) => Promise<Answer>;

interface SensorsQuery<Answer> {
  status: FetchStatus;
  resultSet?: Answer;
  error?: unknown;
}

/** `askAgain` repeats the request after a failure. */
type Asked<Answer> = SensorsQuery<Answer> & { askAgain: () => void };

/**
 * Runs one request at a time, and drops an answer if other sensors were selected meanwhile. A new `occasion` asks
 * again.
 */
export const useSensorsQuery = <Answer>(
  ask: AskAboutSensors<Answer>,
  deviceIds: readonly number[],
  occasion?: unknown,
): Asked<Answer> => {
  const { slug } = useSlugContext();
  const subject = useMemo(() => (slug && deviceIds.length > 0 ? { slug, deviceIds } : undefined), [slug, deviceIds]);
  const wanted = useLatestRef(subject);
  const [query, setQuery] = useState<SensorsQuery<Answer> & { failures: number; subject?: typeof subject }>({
    status: 'INIT',
    failures: 0,
  });
  const [tries, setTries] = useState(0);
  const tryQuietly = useCallback(() => setTries(count => count + 1), []);
  const askAgain = useCallback(() => {
    setQuery({ status: 'PROGRESS', failures: 0 });
    tryQuietly();
  }, [tryQuietly]);
  const isRunning = useRef(false);
  const isGone = useRef(false);

  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  useEffect(() => {
    const run = async () => {
      while (wanted.current && !isGone.current) {
        const asked = wanted.current;
        // A failure stays on screen while it is only tried again.
        setQuery(before =>
          before.status === 'ERROR' && before.subject === asked ? before : { ...before, status: 'PROGRESS' },
        );
        let answer: SensorsQuery<Answer>;
        try {
          answer = { status: 'SUCCESS', resultSet: await ask(asked.slug, asked.deviceIds) };
        } catch (error) {
          console.info('Sensors of a powertrain: ', describeError(error));
          answer = { status: 'ERROR', error };
        }
        if (isGone.current || asked !== wanted.current) continue;
        setQuery(({ failures, subject: last }) => ({
          ...answer,
          subject: asked,
          failures: answer.error ? (last === asked ? failures : 0) + 1 : 0,
        }));
        return;
      }
    };
    if (!subject || isRunning.current) return;
    isRunning.current = true;
    void run().finally(() => {
      isRunning.current = false;
    });
  }, [subject, occasion, tries, ask, wanted]);

  const isFocused = useSafeIsFocused();
  useSecondTries(query, isFocused, tryQuietly);
  useReadAgain(() => query.error && tryQuietly(), isFocused);

  if (!subject) return { status: 'INIT', askAgain };
  // An answer about other sensors doesn't count: these are still loading.
  return query.subject === subject ? { ...query, askAgain } : { status: 'PROGRESS', askAgain };
};
