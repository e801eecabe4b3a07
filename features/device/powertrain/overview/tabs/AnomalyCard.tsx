import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { getShortUnitText } from '@/core/signal/units';
import { AlarmEventCountBox, AlarmEventCountBoxDivider } from '@/features/alarms/views';
import { AssetCardBadgeTextComponent, useOwnerName } from '@/features/device/asset-status/views';

/** An expression over the values of sensors, and from where on its result counts as an alarm. */
export interface DerivedExpression {
  name: string;
  suborg_uuid?: string;
  unit?: string;
  anomaly_levels?: { alert_warn?: number; alert_error?: number; alert_fatal?: number };
}

export const AnomalyCard = ({ anomalyDefination }: { anomalyDefination: DerivedExpression }) => {
  const { name, suborg_uuid, unit, anomaly_levels: levels } = anomalyDefination;
  const owner = useOwnerName(suborg_uuid);
  const values = [
    ['Moderate', levels?.alert_warn],
    ['High', levels?.alert_error],
    ['Critical', levels?.alert_fatal],
    ['Unit', unit && getShortUnitText(unit)],
  ] as const;
  return (
    <VTCard isDisabled testID={`ANOMALY/${name}`}>
      <VTView style={styles.content}>
        <VTHStack style={styles.row}>
          <VTText fontWeight="medium" numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
            {name}
          </VTText>
          <AssetCardBadgeTextComponent label={owner || '--'} />
        </VTHStack>
        <VTHStack style={styles.row}>
          {values.map(([title, value], place) => (
            <Fragment key={title}>
              {place > 0 ? <AlarmEventCountBoxDivider /> : null}
              <VTView style={styles.value}>
                <AlarmEventCountBox title={title} value={value} />
              </VTView>
            </Fragment>
          ))}
        </VTHStack>
      </VTView>
    </VTCard>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, gap: 10, padding: 12 },
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  name: { flex: 1 },
  // The same width in every card, so that the columns stand below each other.
  value: { flex: 1, alignItems: 'center' },
});
