import type { NavigatorScreenParams } from '@react-navigation/native';
import type { DeviceImagesParams } from '@/components/kit/Viewers/DeviceImagesScreen';
import type { AnalysisType } from './entry/analysisTypes';
import type { VARouteParams } from './links/types';

/** The screens of one analysis visit. */
export type VAStackRoutes = {
  VASelectSensorScreen: { analysisType?: AnalysisType; isChangeSensorSelection?: boolean } | undefined;
  VAChartsScreen: undefined;
  VALoadingParamsScreen: VARouteParams;
  TAWaterfallChartsScreen: undefined;
  TAOrbitPlotScreen: undefined;
  DeviceImagesScreen: DeviceImagesParams | undefined;
};

export interface VAStackParams {
  analysisType?: AnalysisType;
  /** Live mode has started the controller with a source of its own. */
  isVAMasterControllerAlreadyInited?: boolean;
  /** A new value starts the analysis anew, also where one is open. */
  key?: number;
}

export type WorkflowRoutes = {
  WorkflowSelectionScreen: object | undefined;
  VAStackScreen: (NavigatorScreenParams<VAStackRoutes> & VAStackParams) | undefined;
};
