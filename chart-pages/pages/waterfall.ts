/*
 * Gives showView the WaterfallView to present when the page loads.
 */
import { showView } from '../showView';
import { WaterfallView } from '../views/waterfall/WaterfallView';

showView<'waterfall'>(WaterfallView);
