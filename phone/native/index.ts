// Everything that phones put into their engine before the app's code runs. Once that has run, the phone asks the app to
// draw itself.
import './react';
import './expo';
import './language';
import './system/model';
import './system/reports';
import './system/life';
import './system/rights';
import './system/expoFacts';
import './system/turning';
import './system/windows';
import './views/fabric';
import './views/animation';
import './worklets/worklets';
import './worklets/reanimated';
import './storage/values';
import './storage/secrecy';
import './storage/databases';
import './storage/files';
import './storage/pictures';
import './network/state';
import './network/fetch';
import './network/requests';
import './network/sockets';
import './radio';
import './messages/pushes';
import './messages/notices';
import './pages';
import './system/absent';
import { soon } from './tasks';
import { callable } from './callables';

interface Registry {
  runApplication: (name: string, options: object) => void;
}
soon(() => callable<Registry>('AppRegistry')?.runApplication('main', { rootTag: 11, initialProps: {}, fabric: true }));
