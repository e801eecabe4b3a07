/** Proxies and log-in pages of guest networks answer in place of the cloud, and often say that all is well. */
export const isWebPage = (text: string): boolean => /^\s*</.test(text);

/** Refusals of the file store begin with "<" like a web page, but are XML. */
export const isPageForFile = (text: string): boolean => isWebPage(text) && !/^\s*(<\?xml[^>]*>\s*)?<Error>/.test(text);

export const pageAnswered = 'A web page has answered in place of the service';
