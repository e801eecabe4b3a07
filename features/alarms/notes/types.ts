import type { AlarmStatus } from '@/core/records/alarm';

/** A note as the device service sends it. */
export interface AlarmNoteRecord {
  /** The text, or the name of a file. */
  content: string;
  /** "text", or the file's type. */
  note_type: string;
  user_id?: string;
  user_name: string;
  /** Milliseconds on the writer's phone. */
  timestamp: number;
  get_object_url?: string;
}

/** The service sends times in seconds; the store holds milliseconds. */
export interface AlarmTimeline {
  state: readonly { timestamp: number; name?: string; previous_state?: string; current_state?: string }[];
  severity: readonly { timestamp: number; previous_level?: string; current_level?: string }[];
}

export interface DescriptionOfClosure {
  closedReason: string;
  /** Milliseconds. */
  timestamp: number;
  status: AlarmStatus;
}
