// Written by `npm run page`; declared here so that the type checker neither needs nor reads the long texts.
declare module '@/components/webview/generated/chartPages' {
  import type { BridgeFeature } from '@/components/webview/contracts/contracts';

  export const bridgePageHtml: (feature: BridgeFeature) => string;
  export const oscilloscopeChartPageHtml: string;
}
