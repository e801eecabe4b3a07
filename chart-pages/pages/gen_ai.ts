/*
 * Starts the page by passing GenAiView on to showView.
 */
import { showView } from '../showView';
import { GenAiView } from '../views/genAi/GenAiView';

showView<'gen_ai'>(GenAiView);
