export type GenAIRoutes = {
  GenAIScreen: object | undefined;
};
