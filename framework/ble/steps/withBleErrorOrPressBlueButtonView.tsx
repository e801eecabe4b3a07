import type { Dispatch, SetStateAction } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getUpdatedTimeLineVisibility, type TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { BLELocationErrorHandlerView } from './BLELocationErrorHandlerView';
import { type BLEPurpose, hintTextFor } from './hintText';
import { PressBlueButtonInfo } from './PressBlueButtonInfo';

/** The Bluetooth step of a field screen's timeline. The line to it shows while the hint does. */
export const withBleErrorOrPressBlueButtonView = (
  stepIndex: number,
  // Unused: several steps change the list in one pass, so each change starts from the latest list instead.
  _timeLineData: TimeLineData,
  setTimeLineData: Dispatch<SetStateAction<TimeLineData>>,
  isConnectionInprogress: boolean,
  purpose: BLEPurpose,
  bleLocationErrorHandlerViewStyle?: StyleProp<ViewStyle>,
) => (
  <BLELocationErrorHandlerView
    isConnectionInprogress={isConnectionInprogress}
    bleLocationErrorHandlerViewStyle={bleLocationErrorHandlerViewStyle}
    pressBlueButtonInfoView={
      <PressBlueButtonInfo
        pressBtnInfoMessage={hintTextFor(purpose)}
        setStepLineVisible={isVisible =>
          // The line leads here from the step above, so the first step has none.
          setTimeLineData(now => getUpdatedTimeLineVisibility(now, stepIndex, isVisible && stepIndex > 0))
        }
      />
    }
  />
);
