// The assistant's service. A word of the question decides on the kind of answer.
import { ownedAlarms } from '../alarms/find';
import { isOpen } from '../alarms/records';
import { filledText } from '../core/fields';
import { storeFile } from '../core/files';
import { Reply, route, type Route } from '../core/route';
import { signedLink } from '../core/signedLinks';
import { drawMachine } from '../pictures/drawing';
import { makePdf } from '../portal/pdf';

/**
 * The table and the chart share this limit, so the chart counts at most twenty alarms and agrees
 * with the rows of the table.
 */
const openAlarms = (slug: string) => ownedAlarms(slug).filter(isOpen).slice(0, 20);

const tableOf = (slug: string) => ({
  out_str: 'These alarms are open.',
  data: {
    content: 'table',
    content_data: openAlarms(slug).map(({ alarm_id, name, severity, alarm_type }) => ({
      alarm_id,
      name,
      severity,
      alarm_type,
    })),
    hide_keys: ['alarm_type'],
  },
});

const chartOf = (slug: string) => {
  // The map keeps severities in the order they first turn up, and that is the order of the
  // columns: two high alarms with a low one between them give high 2, then low 1.
  const counts = new Map<string, number>();
  for (const { severity } of openAlarms(slug)) counts.set(severity, (counts.get(severity) ?? 0) + 1);
  return {
    out_str: 'Open alarms by severity.',
    data: {
      content: 'graph',
      chart_type: 'column',
      chart_settings: { yAxis: { title: 'Alarms' } },
      content_data: [...counts].map(([severity, alarms]) => ({ severity, alarms })),
    },
  };
};

/** A document with the picture that stands for it, both open to whoever has the links. */
const publish = (name: string, seed: number) => {
  // The name is the key of both files, so each publication needs its own. The seed goes to the
  // drawing alone.
  const [document, picture] = [`assistant/${name}.pdf`, `assistant/${name}.png`];
  storeFile({ key: document, type: 'application/pdf', bytes: makePdf(name) });
  storeFile({ key: picture, type: 'image/png', bytes: drawMachine(seed) });
  return { document: signedLink('GET', document), picture: signedLink('GET', picture) };
};

/**
 * `map` hands `publish` the index as its second argument, which becomes the seed: 0 for the pump
 * manual and 1 for the motor manual. The report passes 2 itself.
 */
const manualsOf = () => ({
  out_str: 'These manuals tell more.',
  data: {
    content: 'pdf',
    content_data: {
      content_summary: 'Bearings are greased **every 4,000 hours**.',
      presigned_urls: ['pump-manual', 'motor-manual']
        .map(publish)
        .map(({ document, picture }) => ({ pdf_presigned_url: document, thumbnail_presigned_url: picture })),
    },
  },
});

const reportOf = () => {
  const { document, picture } = publish('monthly-report', 2);
  return {
    out_str: 'This is the report of the last month.',
    data: { content: 'pdf', content_data: { pdf_url: document, thumbnail_url: picture } },
  };
};

/**
 * The first match wins, so the order of these tests is part of the behaviour: "List the manuals"
 * gives the table, and a question with "fail" in it gives the 503 whatever else it asks. The
 * patterns also match inside longer words, so "suitable" counts as a table. A question without a
 * match is echoed as text.
 */
const answerTo = (slug: string, question: string) => {
  if (/fail/i.test(question)) return new Reply(503, 'The assistant is busy');
  if (/table|list/i.test(question)) return tableOf(slug);
  if (/chart|graph/i.test(question)) return chartOf(slug);
  if (/manual/i.test(question)) return manualsOf();
  if (/report|pdf/i.test(question)) return reportOf();
  return { out_str: `You asked: ${question}`, data: { content: 'text' } };
};

export const routes: Route[] = [
  route('genai', 'POST', 'orgs/:slug/query', ({ params, body }) => answerTo(params.slug, filledText(body, 'question'))),
];
