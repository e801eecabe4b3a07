// Who people are: user pool, hosted sign-in, identity pool.
import type { Route } from '../core/route';
import { routes as hosted } from './hostedRoutes';
import { routes as identityPool } from './identityPoolRoutes';
import { routes as userPool } from './userPoolRoutes';

export const routes: Route[] = [...userPool, ...identityPool, ...hosted];
