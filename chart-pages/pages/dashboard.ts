/*
 * Hands DashboardView to showView as soon as the script runs.
 */
import { showView } from '../showView';
import { DashboardView } from '../views/dashboard/DashboardView';

showView<'dashboard'>(DashboardView);
