// What lies over all screens, lowest first. One that was taken away stays until it has faded.
import { type ReactNode, useSyncExternalStore } from 'react';

export interface Layer {
  id: string;
  content: ReactNode;
  isLeaving: boolean;
}

let layers: readonly Layer[] = [];
const listeners = new Set<() => void>();

const change = (next: readonly Layer[]) => {
  layers = next;
  listeners.forEach(listener => listener());
};

export const putLayer = (id: string, content: ReactNode): void => {
  const layer = { id, content, isLeaving: false };
  const isStanding = layers.some(other => other.id === id && !other.isLeaving);
  change(
    isStanding
      ? layers.map(other => (other.id === id ? layer : other))
      : [...layers.filter(other => other.id !== id), layer],
  );
};

export const removeLayer = (id: string): void => {
  if (layers.some(layer => layer.id === id && !layer.isLeaving))
    change(layers.map(layer => (layer.id === id ? { ...layer, isLeaving: true } : layer)));
};

export const forgetLayer = (id: string): void => change(layers.filter(layer => layer.id !== id || !layer.isLeaving));

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const useLayers = (): readonly Layer[] => useSyncExternalStore(listen, () => layers);
