import type { ComponentType } from 'react';

/** Degrees. */
export interface MapPoint {
  latitude: number;
  longitude: number;
}

export interface MapPaneProps {
  /** Where the map stands. A new record moves it there, as near or far as the user has zoomed. */
  center: MapPoint;
  marker: MapPoint & { title: string; description?: string };
  /** The marker was dragged and let go. */
  onMarkerDrop: (point: MapPoint) => void;
}

export type MapPane = ComponentType<MapPaneProps>;

/** A machine hall with the streets around it. */
export const firstSpan = 0.02;
