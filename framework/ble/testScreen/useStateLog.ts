// Writes every change of the framework's state to the log, for whoever tries it by hand.
import { useEffect } from 'react';
import { describeError } from '@/core/logging/describeError';
import { readLocationServices } from '@/core/phone/position';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { LocationStateTypes } from '../checks/actions';
import { ServiceCharsDiscoveryState } from '../link/actions';
import { M2D } from '../readWrite/messageTypes';
import { ReadWriteWrapperActions } from '../readWrite/actions';
import { useRequestOutcomes } from '../readWrite/useRequestOutcomes';
import { selectBleState, selectConnection, selectLocationState, selectRWState, selectScan } from '../selectors';

/**
 * Low accuracy counts as on here, although the user is still offered a fix for it.
 */
const locationIsOn = [
  LocationStateTypes.LOCATION_STATE_ON_HIGH_ACCURACY,
  LocationStateTypes.LOCATION_STATE_ON_LOW_ACCURACY,
  LocationStateTypes.LOCATION_STATE_ON_IOS,
];

/**
 * Writes its line only after the read is done, so it can land behind lines about later changes.
 */
const logLocationServices = async () => console.debug('Location services', await readLocationServices());

/**
 * Each effect depends on one value, so a change in one does not repeat the lines of the others.
 * They also run on mount, which means that the first 'Changed' lines report the starting state.
 */
export const useStateLog = () => {
  const { error } = useAppSelector(selectConnection);
  const location = useAppSelector(selectLocationState);
  const radio = useAppSelector(selectBleState);
  const scan = useAppSelector(selectScan);
  const link = useAppSelector(selectRWState);
  useEffect(() => {
    if (error) console.warn('Test Osc Screen: Connection Manager error: ', describeError(error));
  }, [error]);
  useEffect(() => {
    console.warn(`Location State Changed: ${location}`);
    if (locationIsOn.includes(location)) void logLocationServices();
  }, [location]);
  useEffect(() => console.warn(`BLE State Changed: ${radio}`), [radio]);
  // Depends on the status and not on the whole scan state, so a newly found device does not write
  // the line again.
  useEffect(() => console.warn(`Scanning Status: ${scan.status}`), [scan.status]);
  useEffect(() => {
    if (scan.error) console.warn('Scanning Error: ', describeError(scan.error));
  }, [scan.error]);
  useEffect(() => {
    if (link === ServiceCharsDiscoveryState.RW_READY) console.info('Device is ready for R/W');
  }, [link]);
};

/** Makes a sensor blink once it has told who it is. */
export const useWinkAfterDevInfo = () => {
  const dispatch = useAppDispatch();
  // The outcome carries the earlier request beside the answer. It is the request, not the answer,
  // that shows whether the sensor was asked who it is.
  useRequestOutcomes(({ readWrapperData, prevWriteWrapperData: request, prevWriteWrapperDataType: dataType }) => {
    if (!readWrapperData) return;
    // Only the length is logged, which keeps the answer's content out of the log.
    console.debug(`Read Wrapper Response Data: ${JSON.stringify(readWrapperData).length} characters`);
    // The data type is checked first because the cast proves nothing at run time, and only a json
    // request is expected to have a request_type. The blink command below goes out as byte_array,
    // so its own outcome ends here and cannot set off another blink.
    if (dataType !== 'json' || (request as { request_type?: string }).request_type !== M2D.devInfo) return;
    console.info('Dev Info Data Received!');
    dispatch(
      ReadWriteWrapperActions.dataFormAndWrite({
        dataType: 'byte_array',
        data: [5, 0],
        swModuleType: 'BMCUSysMgmt',
        mcuType: 'M-MCU',
      }),
    );
  });
};
