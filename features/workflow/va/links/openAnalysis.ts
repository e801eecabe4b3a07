// Opens the analysis, from a link or from another screen.
import type { Dispatch } from 'redux';
import { UL_WORKFLOW_TA, UL_WORKFLOW_VA } from '@/core/config/constants';
import type { VANavigationSource } from '@/core/config/enums';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { withoutSecrets } from '@/core/logging/secrets';
import type { OpensScreens } from '@/core/navigation';
import { VAMasterControllerActions } from '../controller/actions';
import type { AnalysisType } from '../entry/analysisTypes';

/** The analysis opens inside the drawer, or over everything. */
type AnalysisStack = 'drawer_stack' | (string & {});
type LinkValues = Record<string, unknown>;

/** An analysis that is still open ends first, so that the new one takes over nothing of it. */
export const handleWorkflowQueryParamsNavigation = (
  slug: string,
  vaNavigationParams: LinkValues,
  source: VANavigationSource,
  analysisType: AnalysisType,
  dispatch: Dispatch,
  navigation: OpensScreens,
  stack: AnalysisStack,
): void => {
  // Has to come before the navigation: the loading screen starts its handling as soon as it finds
  // the controller at SUCCESS, and a status left over from the open analysis could set it off with
  // old state.
  dispatch(VAMasterControllerActions.resetVAMasterController());
  // A fresh key makes the analysis start anew even when one is open.
  const target = {
    screen: 'VAStackScreen',
    params: {
      key: Date.now(),
      analysisType,
      screen: 'VALoadingParamsScreen',
      params: { slug, source, vaNavigationParams },
    },
  } as const;
  // Both routes receive the same nested target. Any name other than drawer_stack, such as
  // "global", opens the analysis over everything.
  if (stack === 'drawer_stack') navigation.navigate('WorkflowStack', target);
  else navigation.navigate('GlobalWorkflowStack', target);
};

/**
 * The keys are the trendType values exactly as bookmarks.ts writes them; upper and lower case
 * matter.
 */
const trendAnalyses: Record<string, AnalysisType> = { waterfall: 'TA/Waterfall', orbitPlot: 'TA/OrbitPlot' };

const refusal = (title: string, message: string) => toast({ title, message, kind: 'error' });

/**
 * Returns undefined only after the refusal has been logged and shown, so the caller needn't report
 * anything. The trend type is looked at for trend links alone.
 */
const analysisTypeOf = (url: string, trendType: unknown, dispatch: Dispatch): AnalysisType | undefined => {
  if (url.includes(UL_WORKFLOW_VA)) return 'VA';
  if (!url.includes(UL_WORKFLOW_TA)) {
    // A link can carry credentials in its text, so it goes through withoutSecrets before it is
    // logged.
    VTBugsnag.notify('invalid workflow key in the URL!', withoutSecrets(url));
    const message = 'Workflow type value in the URL is invalid! Please verify the URL.';
    dispatch(refusal('Invalid workflow type', message));
    return undefined;
  }
  // A missing trendType turns into the text "undefined", finds no entry and is refused like an
  // unknown one.
  const type = trendAnalyses[String(trendType)];
  if (!type) {
    VTBugsnag.notify('Invalid trendType from URL.', String(trendType));
    const message = '"trendType" value in the trends analysis URL is invalid! Please verify the URL.';
    dispatch(refusal('Invalid URL', message));
  }
  return type;
};

export const handleWorkflowURLNavigation = (
  url: string,
  vaNavigationParams: LinkValues,
  slug: string,
  dispatch: Dispatch,
  navigation: OpensScreens,
  source: VANavigationSource,
  stack: AnalysisStack,
): void => {
  const type = analysisTypeOf(url, vaNavigationParams.trendType, dispatch);
  // A refused URL stops here, before the controller is reset, so an analysis that is open stays as
  // it was.
  if (type) handleWorkflowQueryParamsNavigation(slug, vaNavigationParams, source, type, dispatch, navigation, stack);
};
