// Where this cloud stands, for the links that it sends out.
let port = 8090;

export const setPort = (listening: number) => {
  port = listening;
};

/** The web portal: every name below "localhost" is this machine, and the first label names the environment. */
export const portalLink = (path: string) => `http://dev.localhost:${port}/${path}`;
export const serviceLink = (path: string) => `http://127.0.0.1:${port}/${path}`;
