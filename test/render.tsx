// Draws a component inside the store, the theme and the current organisation, as the app's layout does.
import { render, type RenderResult } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { rootReducer } from '@/app/store/rootReducer';
import { KeyboardHost } from '@/components/hosts/keyboard/KeyboardHost';
import { customThemePaper } from '@/components/theme/theme';
import { SlugContext, type SlugContextValue } from '@/core/contexts';
import { unsavedWorkBegins, unsavedWorkEnds } from '@/core/feedback/unsavedWork';
import type { StoreAction } from '@/core/reducer';

export interface Drawn extends RenderResult {
  /** Every action since the start, but for notes of unsaved work; no workflow answers them. */
  dispatched: StoreAction[];
  dispatch: (action: StoreAction) => void;
  state: () => ReturnType<typeof rootReducer>;
}

// Any form may send them, and the state tells what came of them.
const notes = [unsavedWorkBegins.type, unsavedWorkEnds.type] as string[];

export const renderInApp = (
  element: ReactElement,
  { before = [] as StoreAction[], slug = {} as SlugContextValue } = {},
): Drawn => {
  const dispatched: StoreAction[] = [];
  const store = createStore((state: ReturnType<typeof rootReducer> | undefined, action: StoreAction) => {
    if (!notes.includes(action.type)) dispatched.push(action);
    return rootReducer(state, action);
  });
  before.forEach(store.dispatch);
  dispatched.length = 0;
  const drawn = render(
    <GestureHandlerRootView>
      <KeyboardHost>
        <PaperProvider theme={customThemePaper}>
          <Provider store={store}>
            <SlugContext value={slug}>{element}</SlugContext>
          </Provider>
        </PaperProvider>
      </KeyboardHost>
    </GestureHandlerRootView>,
  );
  return Object.assign(drawn, { dispatched, dispatch: store.dispatch, state: () => store.getState() });
};
