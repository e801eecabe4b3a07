import { call, put, takeLatest } from 'typed-redux-saga';
import { APIServices } from '@/core/api/services';
import { httpPost, safeSaga } from '@/core/http';
import { GenAIBotActions as actions } from './actions';
import type { GenAIQueryResponse } from './answers';

const callGenAiAPI = (slug: string, question: string) =>
  httpPost<GenAIQueryResponse>(`orgs/${slug}/query`, { question }, undefined, APIServices.GEN_AI);

function* genAIBotWorkerSaga({ slug, message }: ReturnType<typeof actions.sendMessage>) {
  yield* put(actions.responseReceived(yield* call(callGenAiAPI, slug, message)));
}

function* reportFailure() {
  yield* put(actions.sendMessageFailure());
}

/** An answer that the user no longer waits for mustn't reach the next conversation. */
export function* watchGenAIBotSaga() {
  const outdatedBy = [actions.resetChat.type];
  yield* takeLatest(actions.sendMessage.type, safeSaga(genAIBotWorkerSaga, { onError: reportFailure, outdatedBy }));
}
