import { emptyStack } from '@/components/screen-state/emptyStack';

export const WorkflowStackScreen = emptyStack({
  title: 'Workflow',
  routes: ['WorkflowSelectionScreen', 'VAStackScreen'],
});
