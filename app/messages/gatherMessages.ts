// Joins list messages that arrived together, so that a hundred updates cost one rebuild of a list.
// Messages about the same record keep their order; only those about others may pass each other.
import type { WebSocketMessage } from '@/core/channels/websocket/actions';
import { isRecord } from '@/core/utils/records';

/** Where a module's payload holds its records, and what tells one record from another. */
const listModules: Record<string, { field: string; keyOf: (record: Record<string, unknown>) => unknown }> = {
  'device-list': { field: 'devices', keyOf: ({ id }) => id },
  // A deletion may name a group by its path alone; the path's last step is the group's id.
  'device-group-list': {
    field: 'device_groups',
    keyOf: ({ id, fq_dg_path }) => id ?? String(fq_dg_path).split('.').pop(),
  },
  'users-list': { field: 'users', keyOf: ({ id }) => id },
  'alarms-list': { field: 'alarms', keyOf: ({ alarm_id }) => alarm_id },
};

interface Gathered {
  message: WebSocketMessage;
  records?: unknown[];
}

/** With whatever odd entries stand among them: whoever takes the message leaves those out. */
const recordsOf = ({ module, payload }: WebSocketMessage): unknown[] | undefined => {
  const list = isRecord(payload) ? payload[listModules[module]?.field ?? ''] : undefined;
  return Array.isArray(list) && list.some(isRecord) ? list : undefined;
};

/**
 * Remembers for one list the latest step of each action and the latest step that touched each record. A step is known
 * by its place in the batch.
 */
class ModuleHistory {
  private readonly lastOfAction = new Map<string, { place: number; gathered: Gathered }>();
  private readonly lastOfRecord = new Map<string, number>();

  /**
   * Returns the latest step of this action if the records can join it: none of them was touched by it or by a later
   * one.
   */
  openStep(action: string, keys: readonly string[]): Gathered | undefined {
    const step = this.lastOfAction.get(action);
    const isFree = step && keys.every(key => (this.lastOfRecord.get(key) ?? -1) < step.place);
    return isFree ? step.gathered : undefined;
  }

  note(action: string, keys: readonly string[], place: number, gathered: Gathered): void {
    this.lastOfAction.set(action, { place, gathered });
    for (const key of keys) this.lastOfRecord.set(key, place);
  }

  touch(action: string, keys: readonly string[]): void {
    const { place } = this.lastOfAction.get(action)!;
    for (const key of keys) this.lastOfRecord.set(key, place);
  }
}

/** Of several sensors in one deletion only the first goes, so those messages stay apart. */
const isJoinable = ({ module, action }: WebSocketMessage) =>
  module in listModules && !(module === 'device-list' && action === 'delete');

export function gatherMessages(messages: readonly WebSocketMessage[]): WebSocketMessage[] {
  const steps: Gathered[] = [];
  const histories = new Map<string, ModuleHistory>();

  for (const message of messages) {
    const records = recordsOf(message);
    if (!records) {
      steps.push({ message });
      continue;
    }
    const { module, action = '' } = message;
    const keys = records.filter(isRecord).map(record => String(listModules[module]!.keyOf(record)));
    const history = histories.get(module) ?? new ModuleHistory();
    histories.set(module, history);

    const open = isJoinable(message) ? history.openStep(action, keys) : undefined;
    if (open) {
      open.records!.push(...records);
      history.touch(action, keys);
    } else {
      const gathered = { message, records: [...records] };
      steps.push(gathered);
      history.note(action, keys, steps.length, gathered);
    }
  }
  return steps.map(({ message, records }) =>
    records ? { ...message, payload: { [listModules[message.module]!.field]: records } } : message,
  );
}
