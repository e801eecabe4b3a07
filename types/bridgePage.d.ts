// Written by `npm run page`; declared here so that the type checker neither needs nor reads the long text.
declare module '@/components/webview/generated/bridgePageHtml' {
  export const bridgePageHtml: string;
}

declare module '@/components/webview/generated/oscilloscopeChartPageHtml' {
  export const oscilloscopeChartPageHtml: string;
}
