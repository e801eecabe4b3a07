// What the store root takes from here: update functions and watchers.
export { genAIChatReducer, watchGenAIBotSaga } from './chat';
