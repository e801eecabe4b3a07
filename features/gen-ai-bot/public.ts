// What other features and the app may use of the assistant.
export { GenAIBotActions, GenAIBotActionTypes } from './actions';
export { botId, userId } from './answers';
