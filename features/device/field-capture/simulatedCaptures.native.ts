// Only the browser build simulates captures; phones take real ones.
export {};
