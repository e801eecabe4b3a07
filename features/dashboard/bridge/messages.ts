/**
 * Type strings for dashboard messages on replaced batteries and widget presses.
 */
export const typeRemoveBatteryReplacedDevice = 'type.dashboardRemoveBatteryReplacedDevice';
export const typeNextWidgetPress = 'type.nextWidgetPress';
export const typePrevWidgetPress = 'type.prevWidgetPress';
