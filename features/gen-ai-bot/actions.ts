import { action } from '@/core/sagas/operation';
import type { GenAIQueryResponse } from './answers';

export const GenAIBotActions = {
  sendMessage: action('FEATURES/GEN_AI_BOT/SEND_MESSAGE', (slug: string, message: string) => ({ slug, message })),
  sendMessageFailure: action('FEATURES/GEN_AI_BOT/SEND_MESSAGE_FAILURE'),
  responseReceived: action('FEATURES/GEN_AI_BOT/RESPONSE_RECEIVED', (response: GenAIQueryResponse) => ({ response })),
  resetChat: action('FEATURES/GEN_AI_BOT/RESET'),
};

export const GenAIBotActionTypes = {
  SEND_MESSAGE: GenAIBotActions.sendMessage.type,
  SEND_MESSAGE_FAILURE: GenAIBotActions.sendMessageFailure.type,
  RESPONSE_RECEIVED: GenAIBotActions.responseReceived.type,
  RESET: GenAIBotActions.resetChat.type,
} as const;
