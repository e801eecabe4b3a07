/*
 * Checks in a table what `getPrefilledData` makes of several alarms. Each row holds a name, the
 * fields to lay over sample alarms numbered from 1, and the expected part of the result. Only the
 * properties named in a row are compared.
 */
import type { AlarmRecord } from '@/core/records/alarm';
import { sampleAlarm } from '../../testing/sampleAlarm';
import { getPrefilledData } from './prefill';

/**
 * Spread first in the rows, so that fields written after it win.
 */
const wear = { diagnosis: 'Wear', recommendation: 'Change' };

// The row with notes A, A and B guards against stopping at the second alarm, whose diagnosis
// already differs: the third must still empty the notes. In the last row undefined and '' count as
// different, since trimming makes '' of one and leaves the other undefined.
it.each<[string, Partial<AlarmRecord>[], object]>([
  ['no alarm', [], { isDiagnosisAndRecommendationEnabled: false }],
  [
    'alarms that agree but for blanks around the notes',
    [
      { ...wear, analyst_notes: ' Soon ' },
      { ...wear, analyst_notes: 'Soon' },
    ],
    { isDiagnosisAndRecommendationEnabled: true, ...wear, analystNotes: ' Soon ' },
  ],
  [
    "an analyst's words before the system's",
    [{ ...wear, analyst_diagnosis: 'Crack' }],
    { isDiagnosisAndRecommendationEnabled: true, diagnosis: 'Crack', recommendation: 'Change' },
  ],
  [
    'alarms of which one was diagnosed anew',
    [wear, { ...wear, analyst_diagnosis: 'Crack' }],
    { isDiagnosisAndRecommendationEnabled: false },
  ],
  [
    'shared notes of alarms with different diagnoses',
    [
      { ...wear, analyst_notes: 'A' },
      { diagnosis: 'Crack', analyst_notes: 'A' },
    ],
    { isDiagnosisAndRecommendationEnabled: false, analystNotes: 'A' },
  ],
  [
    'no notes when one alarm has others, also after one with another diagnosis',
    [
      { ...wear, analyst_notes: 'A' },
      { diagnosis: 'Crack', analyst_notes: 'A' },
      { ...wear, analyst_notes: 'B' },
    ],
    { isDiagnosisAndRecommendationEnabled: false, analystNotes: undefined },
  ],
  [
    'no notes when only these differ',
    [
      { ...wear, analyst_notes: 'A' },
      { ...wear, analyst_notes: 'B' },
    ],
    { isDiagnosisAndRecommendationEnabled: true, ...wear, analystNotes: undefined },
  ],
  ['missing notes beside empty ones', [wear, { ...wear, analyst_notes: '' }], { analystNotes: undefined }],
])('prefills from %s', (_, alarms, expected) =>
  expect(getPrefilledData(alarms.map((more, id) => sampleAlarm(id + 1, more)))).toEqual(
    expect.objectContaining(expected),
  ),
);
