import type { MapPane as Pane } from './map.types';
import { OwnMap } from './ownMap/OwnMap';

export const MapPane: Pane = OwnMap;
