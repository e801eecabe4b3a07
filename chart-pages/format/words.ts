// Values of the services as people read them.
import { timeOfText } from '@/core/utils/shortDate';
import { severityNames } from '../styles/palette';
import { textOf } from './text';
import { dayOrMoment } from './time';

const moment = /^\d{4}-\d{2}-\d{2}(T\d{2}:\d{2}(:\d{2}(\.\d+)?)?(Z|[+-]\d{2}:?\d{2})?)?$/;

/** Levels by their names, times as dates, and nothing as two dashes. The analytics service has a sign of its own for it. */
export const wordOf = (value: unknown): string => {
  if (value === null || value === undefined || value === '' || value === '\u2205') return '--';
  const text = textOf(value);
  const timeMs = moment.test(text) ? timeOfText(text) : Number.NaN;
  if (!Number.isNaN(timeMs)) return dayOrMoment(timeMs);
  return text.replace(/\bALERT_[A-Z]+\b/g, level => severityNames[level] ?? level);
};

/** Groups by several things come as their values with bare commas between them. */
export const groupOf = (value: unknown): string => wordOf(value).replace(/,(?=[^\s\d])/g, ', ');
