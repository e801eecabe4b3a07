// Finds what people name: a test id or its last parts, a text, a label, or /a pattern/.
import type { Screen } from './index';
import { textOf } from './spans';
import { viewAt, visibleMiddle } from './touching';
import { isText, isWithin, pathOf, type PlacedView, type Point, type View } from './views';

const namesOf = (view: View) => {
  const { testID, nativeID, accessibilityLabel, placeholder } = view.props;
  return [testID, nativeID, accessibilityLabel, placeholder, isText(view) ? textOf(view).trim() : undefined];
};
const matcherOf = (name: string) => {
  const [, pattern] = /^\/(.+)\/$/.exec(name) ?? [];
  const wanted = pattern && new RegExp(pattern);
  return (own: string) => (wanted ? wanted.test(own) : own === name);
};

export const findAll = (screen: Screen, name: string): PlacedView[] => {
  const views = screen.all();
  const isMeant = matcherOf(name);
  const found = views.filter(view => namesOf(view).some(own => own && isMeant(own)));
  return found.length > 0 ? found : views.filter(({ props }) => props.testID?.endsWith(`/${name}`));
};

export const describeView = (view: View): string => {
  const [name] = pathOf(view).flatMap(({ props }) => props.testID ?? props.accessibilityLabel ?? []);
  return `<${view.view}>${name ? ` in ${name}` : ''}`;
};

export interface Reached {
  view: PlacedView;
  /** What a finger would touch there. */
  hit: PlacedView;
  point: Point;
}
/** Why nobody reaches it: it isn't there, lies out of sight, or something covers it. */
export interface Missed {
  hit?: undefined;
  found?: PlacedView;
  cover?: string;
}

export const findReachable = (screen: Screen, name: string): Reached | Missed => {
  const found = findAll(screen, name);
  let cover: string | undefined;
  for (const view of found) {
    const point = visibleMiddle(view, screen.phone.screen);
    const hit = point && viewAt(screen, point);
    if (!point || !hit) continue;
    if (isWithin(hit, view) || isWithin(view, hit)) return { view, point, hit };
    cover ??= describeView(hit);
  }
  return { ...(found[0] && { found: found[0] }), ...(cover && { cover }) };
};
