// Every request that a sensor answers. A new one is a new entry.
import { readingAnswers } from './answers/readings';
import { runningAnswers } from './answers/running';
import { setUpAnswers } from './answers/setUp';
import type { Answer } from './answers/types';

export const answers: Readonly<Record<string, Answer>> = { ...setUpAnswers, ...runningAnswers, ...readingAnswers };
