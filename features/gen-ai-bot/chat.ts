// The conversation with the assistant.
import type { ChatMessage } from '@/components/kit/Chat/types';
import { list, record, recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { httpPost } from '@/core/api/verbs';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { bot, type GenAIQueryResponse, toAnswer, userId } from './answers';

export const GenAIBotActions = {
  sendMessage: action('FEATURES/GEN_AI_BOT/SEND_MESSAGE', (slug: string, message: string) => ({ slug, message })),
  sendMessageFailure: action('FEATURES/GEN_AI_BOT/SEND_MESSAGE_FAILURE'),
  responseReceived: action('FEATURES/GEN_AI_BOT/RESPONSE_RECEIVED', (response: GenAIQueryResponse) => ({ response })),
  resetChat: action('FEATURES/GEN_AI_BOT/RESET'),
};
const Actions = GenAIBotActions;

export const GenAIBotActionTypes = {
  SEND_MESSAGE: Actions.sendMessage.type,
  SEND_MESSAGE_FAILURE: Actions.sendMessageFailure.type,
  RESPONSE_RECEIVED: Actions.responseReceived.type,
  RESET: Actions.resetChat.type,
} as const;

const answerShape = { out_str: text, data: record({ content: text, chart_type: text, hide_keys: list(text) }) };

export const watchGenAIBotSaga = question({
  asks: Actions.sendMessage,
  answers: Actions.responseReceived,
  fails: Actions.sendMessageFailure,
  forgets: Actions.resetChat,
  // The conversation goes on in other plants of the same organisation.
  isOfUser: true,
  isAskedOnce: true,
  send: async ({ slug, message }): Promise<GenAIQueryResponse> =>
    recordOf(await httpPost(`orgs/${slug}/query`, { question: message }, undefined, APIServices.GEN_AI), answerShape),
}).watch;

interface GenAIChatState {
  latestStatus: FetchStatus;
  /** Newest first. */
  messages: readonly ChatMessage[];
}

const initial: GenAIChatState = { latestStatus: 'INIT', messages: [] };

const withMessage = (
  { messages }: GenAIChatState,
  latestStatus: FetchStatus,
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
  on(Actions.sendMessage, (state, { message }) =>
    withMessage(state, 'PROGRESS', { user: { _id: userId, name: 'You' }, createdAt: Date.now(), text: message }),
  );
  on(Actions.sendMessageFailure, withFailure);
  on(Actions.responseReceived, (state, { response }) => withAnswer(state, response));
  on(Actions.resetChat, () => initial);
});
