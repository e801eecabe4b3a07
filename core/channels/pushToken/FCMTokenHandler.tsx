import { memo, useEffect, useRef } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectMissedAt } from '../missedNews';
import { ADD_FCM_TOKEN_STATUS } from './reducers';
import { PushTokenRegistration } from './registration';

/** Draws nothing: keeps the phone registered for the pushes of the current organisation. */
export const FCMTokenHandler = memo(() => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  const answer = useAppSelector(state => state.features.auth.fcmToken);
  const registration = useRef<PushTokenRegistration | undefined>(undefined);
  // The store may still hold the answer to an earlier registration: only a later one counts here.
  const lastAnswer = useRef(answer);

  useEffect(() => {
    if (!slug) return;
    const current = new PushTokenRegistration(slug, dispatch);
    registration.current = current;
    void current.start();
    return () => current.stop();
  }, [slug, dispatch]);

  useEffect(() => {
    if (lastAnswer.current === answer) return;
    lastAnswer.current = answer;
    if (answer.status === ADD_FCM_TOKEN_STATUS.SUCCESS) void registration.current?.succeeded();
    if (answer.status === ADD_FCM_TOKEN_STATUS.ERROR) void registration.current?.failed();
  }, [answer]);

  const missedAt = useAppSelector(selectMissedAt);
  useEffect(() => void registration.current?.tryAgain(), [missedAt]);

  return null;
});
