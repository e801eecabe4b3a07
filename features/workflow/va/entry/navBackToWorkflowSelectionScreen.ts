import { type NavigationAction, StackActions } from '@react-navigation/native';
import type { Dispatch } from 'redux';
import { VANavigationSource } from '@/core/config/enums';
import { VAMasterControllerActions } from '../controller/actions';

/** Leaves an analysis. Behind one that a link has opened there may be no screen to go back to. */
export const navBackToWorkflowSelectionScreen = (
  dispatch: Dispatch,
  navigation: { goBack: () => void; dispatch: (action: NavigationAction) => void },
  navSource?: VANavigationSource,
): void => {
  dispatch(VAMasterControllerActions.resetVAMasterController());
  if (navSource === VANavigationSource.DEEP_LINK)
    navigation.dispatch(StackActions.popTo('WorkflowSelectionScreen', { params: {} }));
  else navigation.goBack();
};
