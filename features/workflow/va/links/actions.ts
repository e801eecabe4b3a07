/*
 * Defines the actions that start the handling of route parameters, report its success or failure,
 * and reset it. Only the start is given a payload builder: it carries both sources and the
 * optional parameters.
 */
import type { VANavigationSource } from '@/core/config/enums';
import { action } from '@/core/sagas/operation';
import type { VASource } from '../vaSource';
import type { VARouteParams } from './types';

const prefix = 'WORKFLOW/VA/VA_ROUTE_PARAM_HANDLER/';

export const VARouteParamHandlerActions = {
  startVARouteParamHandling: action(
    `${prefix}START`,
    (navigationSource: VANavigationSource, vaSource: VASource, routeParams?: VARouteParams) => ({
      navigationSource,
      vaSource,
      routeParams,
    }),
  ),
  vaRouteParamHandlingSuccess: action(`${prefix}SUCCESS`),
  vaRouteParamHandlingFailure: action(`${prefix}FAILURE`),
  resetVARouteParamHandling: action(`${prefix}RESET`),
};
