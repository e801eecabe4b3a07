// What other features and the app may use of the assistant.
import { action } from '@/core/sagas/operation';

export const GenAIBotActions = {
  resetChat: action('FEATURES/GEN_AI_BOT/RESET'),
};
