/** @jsxImportSource preact */
import { type ComponentType, render } from 'preact';
import type { BridgeFeature } from '@/components/webview/contracts/contracts';
import type { PageEnd } from './link/pageEnd';
import { connectToApp } from './link/phone';
import type { PageLink } from './link/viewLink';
import { helpOlderWebViews } from './olderWebViews';
import { pageStyle } from './styles/page';
import { Safe } from './ui/Safe';

helpOlderWebViews();

const style = document.createElement('style');
style.textContent = pageStyle;
document.head.append(style);

// Greets the app before the charting library is read, so that the app writes its data meanwhile.
const linked = new Promise<PageEnd>(connectToApp);
// A canvas doesn't draw its texts again once their type has come.
const type = Promise.all([400, 600].map(weight => document.fonts.load(`${weight} 12px Poppins`)));

export const showView = <View extends BridgeFeature>(View: ComponentType<{ link: PageLink<View> }>) => {
  const root = document.getElementById('root');
  void Promise.all([linked, type]).then(([end]) => {
    // That app and view fit each other is checked by the contracts.
    const Shown = View as unknown as ComponentType<{ link: PageEnd }>;
    if (root)
      render(
        <Safe>
          <Shown link={end} />
        </Safe>,
        root,
      );
  });
};
