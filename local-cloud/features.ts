// Everything that the local cloud serves. A new feature adds its routes here.
import { routes as control, sockets as controlSockets } from './control/routes';
import type { Route, SocketRoute } from './core/route';
import { sockets as live } from './live/routes';

export const routes: Route[] = [...control];

export const sockets: SocketRoute[] = [...controlSockets, ...live];
