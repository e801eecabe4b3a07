import type { ChatMessage } from '@/components/kit/Chat/types';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { reducerOf } from '@/core/reducer';
import { GenAIBotActions as actions } from './actions';
import { bot, type GenAIQueryResponse, toAnswer, userId } from './answers';

export interface GenAIChatState {
  latestStatus: 'INIT' | 'PROGRESS' | 'SUCCESS' | 'ERROR';
  /** Newest first. */
  messages: readonly ChatMessage[];
}

const initial: GenAIChatState = { latestStatus: 'INIT', messages: [] };

const withMessage = (
  { messages }: GenAIChatState,
  latestStatus: GenAIChatState['latestStatus'],
  message: Omit<ChatMessage, '_id'>,
): GenAIChatState => ({ latestStatus, messages: [{ ...message, _id: messages.length }, ...messages] });

const withFailure = (state: GenAIChatState) =>
  withMessage(state, 'ERROR', {
    user: bot,
    createdAt: Date.now(),
    text: 'Failed to connect to the server',
    failure: 'error',
  });

const withAnswer = (state: GenAIChatState, response: GenAIQueryResponse) => {
  try {
    return withMessage(state, 'SUCCESS', toAnswer(response));
  } catch (error) {
    VTBugsnag.notify("The assistant's answer can't be read", error);
    return withFailure(state);
  }
};

export const genAIChatReducer = reducerOf(initial, on => {
  on(actions.sendMessage, (state, { message: text }) =>
    withMessage(state, 'PROGRESS', { user: { _id: userId, name: 'You' }, createdAt: Date.now(), text }),
  );
  on(actions.sendMessageFailure, withFailure);
  on(actions.responseReceived, (state, { response }) => withAnswer(state, response));
  on(actions.resetChat, () => initial);
});
