import type { DeviceImagesParams } from '@/components/kit/Viewers/DeviceImagesScreen';
import type { PDFViewerParams } from '@/components/kit/Viewers/PDFViewerScreen';
import type { AlarmPhase, AlarmTypeKey } from '@/core/records/alarm';
import type { AlertKey } from '@/core/records/alertKeys';
import type { DeviceGroupRecord } from '@/core/records/group';
import type { AssetTreeNode } from '@/features/device/assets/public';

/** A machine, group or sensor, as the asset list keeps it. */
export type AlarmedAsset = Partial<
  Pick<DeviceGroupRecord, 'name' | 'fq_dg_path' | 'device_ids' | 'powertrain_id' | AlertKey> & {
    id: number | string;
    is_group: boolean;
  }
>;

/** What the list is opened for. Everything but the kind of alarm is used once and then taken away. */
export interface AlarmVisit {
  /** The moment of the navigation: a new one starts a new visit. */
  navigateTS?: number;
  /** "ASSET" or "SENSOR"; links may say anything. */
  alarmTypeKey?: string;
  /** Whose alarms are wanted. */
  deviceOrGroupData?: AlarmedAsset | null;
  /** The field of that record that says which severity is wanted. */
  alertKey?: AlertKey;
  severity?: string;
  /** In place of the record: its name, and the id of the powertrain or its group where that is known. */
  assetName?: string;
  assetId?: number;
  /** The query of a link. */
  universalLinkingOtherInfo?: Readonly<Record<string, string>>;
  otherFeatureRedirection?: { featureName?: string; alarmIds?: readonly number[]; alarmPhase?: AlarmPhase };
}

export interface AlarmNotesParams {
  alarmId: number;
  alarmName: string;
  selectedAlarmPhase: AlarmPhase;
}

export type AlarmsRoutes = {
  AlarmsScreen: AlarmVisit | undefined;
  ExportHistoricalAlarmsScreen: { alarmType?: AlarmTypeKey; alarmPhase?: AlarmPhase } | undefined;
  AlarmsFilterScreen: { pathFilterTreeNodeData?: readonly AssetTreeNode[] } | undefined;
  AlarmNotesScreen: AlarmNotesParams;
  DeviceImagesScreen: DeviceImagesParams;
  PDFViewerScreen: PDFViewerParams;
};
