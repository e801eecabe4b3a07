// What native views tell about themselves once they are laid out.
import type { PhoneFacts } from '../types';
import type { ViewState } from './tree';
import { isPicture, type PlacedView } from './views';

/** discrete: by a person's own act, which React answers at once. */
export type SendEvent = (tag: number, type: string, payload: object, isDiscrete?: boolean) => void;

const pictureFacts = (view: PlacedView) => {
  const source = [view.props.source ?? view.props.src].flat()[0] as { uri?: string } | undefined;
  const url = source?.uri ?? '';
  return source && { source: { url, uri: url, width: 800, height: 600 }, cacheType: 'none' };
};

export const makeTelling = (phone: PhoneFacts, stateOf: (tag: number) => ViewState, sendEvent: SendEvent) => {
  /** Once, and again when it is another. */
  const tell = (view: PlacedView, type: string, payload: object | undefined) => {
    const { told } = stateOf(view.tag);
    const text = JSON.stringify(payload);
    if (!payload || told.get(type) === text) return;
    told.set(type, text);
    sendEvent(view.tag, type, payload);
  };
  return (view: PlacedView) => {
    const { x, y, width, height } = view.box;
    if (view.props.onLayout) tell(view, 'topLayout', { layout: { x, y, width, height } });
    if (view.view === 'RNCSafeAreaProvider')
      tell(view, 'topInsetsChange', { insets: phone.insets, frame: { x, y, width, height } });
    if (isPicture(view)) tell(view, 'topLoad', pictureFacts(view));
  };
};
