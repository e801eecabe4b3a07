export type WorkflowRoutes = {
  WorkflowSelectionScreen: object | undefined;
  VAStackScreen: object | undefined;
};
