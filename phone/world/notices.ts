// What the phone shows of the app outside of it. Notices stay when the app ends, and the system itself shows pushes that
// come while nobody looks at the app.
import type { Handlers } from './wire';

export interface Notice {
  id?: string;
  title?: string;
  body?: string;
  /** Of those that the system shows. */
  push?: object;
}

export const createNotices = () => {
  const shown: Notice[] = [];
  const handlers: Handlers = {
    'notices.show': (notice: Notice) => void shown.push(notice),
    'notices.read': () => shown,
    'notices.clear': () => void shown.splice(0),
  };
  return { handlers, show: (push: object) => void shown.push({ push }), takeLast: () => shown.pop() };
};
