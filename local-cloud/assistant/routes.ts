// The assistant's service. A word of the question decides on the kind of answer.
import { ownedAlarms } from '../alarms/find';
import { isOpen } from '../alarms/records';
import { serviceLink } from '../core/address';
import { filledText } from '../core/fields';
import { Reply, route, type Route } from '../core/route';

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

const documentOf = () => ({
  out_str: 'This manual tells more.',
  data: {
    content: 'pdf',
    content_data: {
      content_summary: 'Bearings are greased **every 4,000 hours**.',
      presigned_urls: [
        {
          pdf_presigned_url: serviceLink('published/manual.pdf'),
          thumbnail_presigned_url: serviceLink('published/manual.png'),
        },
      ],
    },
  },
});

const answerTo = (slug: string, question: string) => {
  if (/fail/i.test(question)) return new Reply(503, 'The assistant is busy');
  if (/table|list/i.test(question)) return tableOf(slug);
  if (/chart|graph/i.test(question)) return chartOf(slug);
  if (/manual|pdf/i.test(question)) return documentOf();
  return { out_str: `You asked: ${question}`, data: { content: 'text' } };
};

export const routes: Route[] = [
  route('genai', 'POST', 'orgs/:slug/query', ({ params, body }) => answerTo(params.slug, filledText(body, 'question'))),
];
