/*
 * Lets showView bring up TrendlineView when the script is run.
 */
import { showView } from '../showView';
import { TrendlineView } from '../views/trendline/TrendlineView';

showView<'va_trendline_chart'>(TrendlineView);
