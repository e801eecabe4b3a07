// A chat with the assistant is about one organisation's machines: it ends when another organisation is chosen.
import { useEffect, useRef } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { GenAIBotActions } from '@/features/gen-ai-bot/public';
import { findOrgBySlug, selectOrgList } from '@/features/organisation/public';

export const useChatReset = () => {
  const { slug } = useSlugContext();
  const lastSlug = useRef(slug);
  const dispatch = useAppDispatch();
  const { status, orgList } = useAppSelector(selectOrgList);
  useEffect(() => {
    if (status !== 'SUCCESS' || !slug) return;
    const previousSlug = lastSlug.current;
    lastSlug.current = slug;
    if (!previousSlug) return;
    if (findOrgBySlug(orgList, slug)?.slug === findOrgBySlug(orgList, previousSlug)?.slug) {
      console.info('Parent org is the same, persisting GenAI chats.');
      return;
    }
    console.info('Parent org has changed, resetting GenAI chats.');
    dispatch(GenAIBotActions.resetChat());
  }, [slug, status, orgList, dispatch]);
};
