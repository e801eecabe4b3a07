// What a tab asks the cloud about the sensors of the selected powertrain.
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useAskedAgain } from '@/components/hooks/useAskedAgain';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { describeError } from '@/core/logging/describeError';
import type { FetchStatus } from '@/core/reducer';

export type AskAboutSensors<Answer> = (slug: string, deviceIds: readonly number[]) => Promise<Answer>;

interface SensorsQuery<Answer> {
  status: FetchStatus;
  resultSet?: Answer;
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
  const [query, setQuery] = useState<SensorsQuery<Answer> & { subject?: typeof subject }>({ status: 'INIT' });
  const [tries, setTries] = useState(0);
  const askAgain = useCallback(() => setTries(count => count + 1), []);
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
        setQuery(before => ({ ...before, status: 'PROGRESS' }));
        let answer: SensorsQuery<Answer>;
        try {
          answer = { status: 'SUCCESS', resultSet: await ask(asked.slug, asked.deviceIds) };
        } catch (error) {
          console.info('Sensors of a powertrain: ', describeError(error));
          answer = { status: 'ERROR' };
        }
        if (isGone.current || asked !== wanted.current) continue;
        setQuery({ ...answer, subject: asked });
        return;
      }
    };
    if (!subject || isRunning.current) return;
    isRunning.current = true;
    void run().finally(() => {
      isRunning.current = false;
    });
  }, [subject, occasion, tries, ask, wanted]);

  useAskedAgain(query.status === 'ERROR', askAgain);

  if (!subject) return { status: 'INIT', askAgain };
  // An answer about other sensors doesn't count: these are still loading.
  return query.subject === subject ? { ...query, askAgain } : { status: 'PROGRESS', askAgain };
};
