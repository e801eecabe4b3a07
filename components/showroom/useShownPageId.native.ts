/*
 * Keeps the shown page's id in component state alone.
 */
import { useState } from 'react';

export const useShownPageId = (): [string, (id: string) => void] => useState('');
