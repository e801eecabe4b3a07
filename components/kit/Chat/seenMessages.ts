// Which messages of a chat are on screen, for contents that cost too much to keep alive out of sight.
import { createContext, useContext } from 'react';
import type { ChatMessage } from './types';

export type MessageIds = ReadonlySet<ChatMessage['_id']>;

export const SeenMessages = createContext<MessageIds>(new Set());

export const useIsMessageSeen = ({ _id }: ChatMessage): boolean => useContext(SeenMessages).has(_id);
