import { startWorkflow } from '@/test/workflow';
import { phoneRecords } from '../phone/records';
import { watchToastActionForHaptics } from './toastHaptics';
import { showToast } from './toasts';

it('lets the user feel each toast by its kind, and a plain message not at all', () => {
  phoneRecords.length = 0;
  const flow = startWorkflow(watchToastActionForHaptics);
  for (const kind of ['success', 'message', 'info', 'error', 'error'] as const) flow.send(showToast('', '', kind));
  expect(phoneRecords.map(({ service, args }) => [service, ...args].join(' '))).toEqual([
    'haptics success',
    'haptics warning',
    'haptics error',
    'haptics error',
  ]);
});
