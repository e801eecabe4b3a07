/*
 * Passes SensorDashboardView to showView once the script is loaded.
 */
import { showView } from '../showView';
import { SensorDashboardView } from '../views/sensorDashboard/SensorDashboardView';

showView<'sensor_dashboard'>(SensorDashboardView);
