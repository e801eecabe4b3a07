// Written by `npm run page`; declared here so that the type checker neither needs nor reads the long text.
declare module '@/components/webview/page/generated/bridgePageHtml' {
  export const bridgePageHtml: string;
}
