/** @jsxImportSource preact */
import { useMemo } from 'preact/hooks';
import { isRecord } from '@/core/utils/records';
import { severityColours, severityNames } from '../../../styles/palette';
import { Message } from '../../../ui/states';
import { PlainMapView } from '../map/PlainMapView';
import { type Place, readPlaces } from '../map/places';
import { ProviderMapView } from '../map/ProviderMapView';
import type { WidgetProps } from '../Widget';

const levels = ['ALERT_FATAL', 'ALERT_ERROR', 'ALERT_WARNING', 'ALERT_NONE'] as const;

const InfoButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <button type="button" class="action info" aria-label={label} onClick={onPress}>
    i
  </button>
);

export const MapWidget = ({ record, link }: WidgetProps) => {
  const places = useMemo(() => readPlaces(record.data), [record.data]);
  const { deviceCount = 0, alarmCount = 0 } = isRecord(record.data) ? record.data : {};
  const key = typeof record.googleMapAPIJsKey === 'string' ? record.googleMapAPIJsKey : '';
  const onHold = ({ alarmInfo, severity }: Place) => link.call('onMapChartBubbleTouch', { alarmInfo, severity });
  return (
    <div class="fill">
      <div class="bar">
        <span class="quiet small grow">
          {String(deviceCount)} sensors | {String(alarmCount)} with alarms
        </span>
        <InfoButton label="About this map" onPress={() => link.call('onMapChartInfoTouch', 'map')} />
      </div>
      {places.length === 0 ? (
        <Message text="None of these sensors has a location" />
      ) : key ? (
        <ProviderMapView apiKey={key} places={places} onHold={onHold} />
      ) : (
        <PlainMapView places={places} onHold={onHold} />
      )}
      <div class="bar">
        <span class="small grow levels">
          {levels.map(level => (
            <span key={level}>
              <i class="dot" style={{ background: severityColours[level] }} /> {severityNames[level]}
            </span>
          ))}
        </span>
        <InfoButton label="About the bubbles" onPress={() => link.call('onMapChartInfoTouch', 'bubble')} />
      </div>
    </div>
  );
};
