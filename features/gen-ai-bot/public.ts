// What other features and the app may use of the assistant.
export { GenAIBotActions, GenAIBotActionTypes } from './chat';
export { botId, userId } from './answers';
