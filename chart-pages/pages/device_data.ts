/*
 * Has showView put up DeviceDataView when this page's script runs.
 */
import { showView } from '../showView';
import { DeviceDataView } from '../views/deviceData/DeviceDataView';

showView<'device_data'>(DeviceDataView);
