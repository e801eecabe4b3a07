import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { filteredText, finishedText, type NumberRules } from './numberText';
import { plainNumber } from './plainNumber';

export type NumberTextOptions = NumberRules & {
  inputValue?: number | string | null;
  setInputValueNum?: (value: number) => void;
  setInputValueStr?: (text: string) => void;
  // Every change is reported, not only the value at the end.
  realtimeValueChangeCallback?: boolean;
  ignoreFirstRender?: boolean;
};

type Given = NumberTextOptions['inputValue'];

const textOf = (value: Given): string => (value == null ? '' : String(value));

/** The owner gives back the number that it was told. Whoever types it in his own way must not see it change. */
const isEcho = (given: Given, shown: string): boolean =>
  shown.includes(',') && (given === plainNumber(shown) || given === Number(plainNumber(shown)));

/** Holds what a number field shows and tells its owner the number, at each change or only when the field is left. */
export const useNumberText = (options: NumberTextOptions) => {
  const { inputValue, realtimeValueChangeCallback: isRealtime = false } = options;
  const [firstText] = useState(() => textOf(inputValue));
  const [held, setHeld] = useState(() => ({ given: inputValue, shown: filteredText(firstText, firstText, options) }));
  let { shown } = held;
  if (!Object.is(held.given, inputValue)) {
    if (!isEcho(inputValue, shown)) shown = filteredText(textOf(inputValue), shown, options);
    setHeld({ given: inputValue, shown });
  }

  const latest = useLatestRef(options);
  const report = useCallback(
    (text: string) => {
      const number = plainNumber(text);
      if (!Number.isNaN(Number(number))) latest.current.setInputValueNum?.(Number(number));
      latest.current.setInputValueStr?.(number);
    },
    [latest],
  );

  // The owner is first told its own initial value, then every change.
  const unheard = useRef<string | undefined>(options.ignoreFirstRender ? undefined : firstText);
  const lastHeard = useRef(firstText);
  useEffect(() => {
    if (!isRealtime) return;
    if (unheard.current !== undefined) report(unheard.current);
    unheard.current = undefined;
    if (shown !== lastHeard.current) report(shown);
    lastHeard.current = shown;
  }, [shown, isRealtime, report]);

  const type = (text: string) => {
    const next = filteredText(text, shown, options);
    setHeld(now => ({ ...now, shown: next }));
    if (!isRealtime || next === lastHeard.current) return;
    // Report at once, not after drawing: with two quick keys the owner's late answer would bring back the old value.
    lastHeard.current = next;
    report(next);
  };
  const finish = () => {
    const typed = plainNumber(shown);
    if (typed !== '' && !Number.isNaN(Number(typed))) console.debug('Count entered  = ', typed);
    const text = finishedText(typed, firstText, options);
    if (!isRealtime) report(text);
    type(text === typed ? shown : text);
  };
  return { shown, type, finish };
};
