import { createContext, useContext } from 'react';

export type VTRightDrawerContextValue = { isOpen?: boolean; open?: () => void; close?: () => void };

// Outside a host the record is empty: look before you call.
export const VTRightDrawerContext = createContext<VTRightDrawerContextValue>({});

export const useVTRightDrawerContext = () => useContext(VTRightDrawerContext);
