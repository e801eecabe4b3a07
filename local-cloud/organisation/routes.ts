/*
 * Joins the route lists of the organisation service into a single one.
 */
import type { Route } from '../core/route';
import { routes as invitations } from './invitationRoutes';
import { routes as organisations } from './organisationRoutes';
import { routes as roles } from './roleRoutes';
import { routes as signIn } from './signInRoutes';
import { routes as users } from './userRoutes';

/**
 * Sign-in comes first, which puts the fixed path orgs/id_provider ahead of the pattern orgs/:slug.
 */
export const routes: Route[] = [...signIn, ...organisations, ...users, ...invitations, ...roles];
