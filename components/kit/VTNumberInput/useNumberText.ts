import { useEffect, useRef, useState } from 'react';
import { filteredText, finishedText, type NumberRules } from './numberText';

export type NumberTextOptions = NumberRules & {
  inputValue?: number | string | null;
  setInputValueNum?: (value: number) => void;
  setInputValueStr?: (text: string) => void;
  realtimeValueChangeCallback?: boolean;
  ignoreFirstRender?: boolean;
};

const textOf = (value: number | string | null | undefined): string => (value == null ? '' : String(value));

/** Holds what a number field shows and tells its owner, at each change or only when the field is left. */
export const useNumberText = (options: NumberTextOptions) => {
  const { inputValue, realtimeValueChangeCallback: isRealtime = false } = options;
  const [shown, setShown] = useState(() => textOf(inputValue));
  const [firstText] = useState(shown);
  const isSilent = useRef(options.ignoreFirstRender ?? false);
  const latest = useRef(options);
  latest.current = options;

  const report = (text: string) => {
    latest.current.setInputValueNum?.(Number(text));
    latest.current.setInputValueStr?.(text);
  };
  const filter = (text: string) => setShown(now => filteredText(text, now, latest.current));

  useEffect(() => {
    if (!isRealtime) return;
    if (isSilent.current) isSilent.current = false;
    else report(shown);
  }, [shown, isRealtime]);

  useEffect(() => filter(textOf(inputValue)), [inputValue]);

  const finish = (typed: string) => {
    if (typed !== '' && !Number.isNaN(Number(typed))) console.debug('Count entered  = ', typed);
    const text = finishedText(typed, firstText, latest.current);
    if (!isRealtime) report(text);
    filter(text);
  };
  return { shown, type: filter, finish };
};
