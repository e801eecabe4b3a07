// What a chart page writes to its console goes to the app's log.
import { LogLevels } from '@/core/config/enums';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { AnalysisReport } from '../contracts/analysis';
import { consoleTypePrefix } from './messages';

const title = 'Message from WV:';

/**
 * The type is matched whole, as the prefix joined to one LogLevels value. Debug, info and warning
 * lines go to the app's own console, error lines to VTBugsnag.notify, and any other report is
 * ignored by the empty default.
 */
export const webViewBridgeLogger = ({ type, data }: AnalysisReport): void => {
  switch (type) {
    case `${consoleTypePrefix}${LogLevels.DEBUG}`:
      console.debug(title, data);
      break;
    case `${consoleTypePrefix}${LogLevels.INFO}`:
      console.info(title, data);
      break;
    case `${consoleTypePrefix}${LogLevels.WARN}`:
      console.warn(title, data);
      break;
    case `${consoleTypePrefix}${LogLevels.ERROR}`:
      VTBugsnag.notify(title, data);
      break;
    default:
  }
};
