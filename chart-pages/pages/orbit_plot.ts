/*
 * Starts the page whose content is OrbitView, by way of showView.
 */
import { showView } from '../showView';
import { OrbitView } from '../views/orbit/OrbitView';

showView<'orbit_plot'>(OrbitView);
