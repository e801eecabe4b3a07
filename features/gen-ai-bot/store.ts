// What the store root takes from here: update functions and watchers.
export { genAIChatReducer } from './reducer';
export { watchGenAIBotSaga } from './saga';
