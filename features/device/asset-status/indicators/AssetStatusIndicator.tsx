// Stands at the left of every asset's name in the app.
import type { OpensScreens } from '@/core/navigation';
import { AlertKey } from '@/core/records/alertKeys';
import type { AlertLevel } from '@/core/records/device';
import { AssetStatusImageIcon } from './AssetStatusImageIcon';
import { SeverityMenu } from './SeverityMenu';

/** What the indicator reads of a sensor or a group. */
export interface StatusAsset {
  id: number | string;
  is_group?: boolean;
  is_powertrain?: boolean;
  provisioning_status?: string;
  ext_datasource?: string | readonly string[] | null;
  alert_level?: AlertLevel;
  asset_alert_level?: AlertLevel;
  sensor_alert_level?: AlertLevel;
}

interface AssetStatusIndicatorProps {
  asset: StatusAsset;
  alertKey?: AlertKey;
  isDisabled?: boolean;
  isLoading?: boolean;
  /** That of the screen around it when absent or empty. */
  navigation?: Partial<OpensScreens>;
  /** Told before the indicator opens the alarms. */
  onNavigate?: () => void;
}

const hasExtDatasource = ({ ext_datasource }: Pick<StatusAsset, 'ext_datasource'>): boolean =>
  Boolean(ext_datasource?.length);

export const AssetStatusIndicator = (props: AssetStatusIndicatorProps) => {
  const { asset, alertKey = AlertKey.DEFAULT, isDisabled = false, isLoading = false } = props;
  if (hasExtDatasource(asset)) return <AssetStatusImageIcon isLoading={isLoading} isExtDatasource />;
  if (asset.is_group || asset.is_powertrain || asset.provisioning_status === 'PROVISIONED') {
    return <SeverityMenu {...props} alertKey={alertKey} isDisabled={isDisabled} isLoading={isLoading} />;
  }
  return <AssetStatusImageIcon isLoading={isLoading} provisioningStatus={asset.provisioning_status} />;
};
