import { useEffect, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import MapView, { Marker, type Region } from 'react-native-maps';
import { settings } from '@/core/config/settings';
import { firstSpan, type MapPane as Pane, type MapPaneProps } from './map.types';
import { OwnMap } from './ownMap/OwnMap';

const PhoneMap = ({ center, marker, onMarkerDrop }: MapPaneProps) => {
  const map = useRef<MapView>(null);
  const spans = useRef({ latitudeDelta: firstSpan, longitudeDelta: firstSpan });
  const isFirst = useRef(true);
  useEffect(() => {
    if (!isFirst.current) map.current?.animateToRegion({ ...center, ...spans.current });
    isFirst.current = false;
  }, [center]);

  const keepSpans = ({ latitudeDelta, longitudeDelta }: Region) => {
    spans.current = { latitudeDelta, longitudeDelta };
  };
  const { title, description, latitude, longitude } = marker;
  return (
    <MapView
      ref={map}
      initialRegion={{ ...center, latitudeDelta: firstSpan, longitudeDelta: firstSpan }}
      onRegionChangeComplete={keepSpans}
      style={StyleSheet.absoluteFill}
    >
      {/* Selected from the start, or the first touch would only select it. */}
      <Marker
        key={`${latitude} ${longitude}`}
        coordinate={{ latitude, longitude }}
        title={title}
        description={description}
        draggable
        isPreselected
        onDragEnd={({ nativeEvent }) => onMarkerDrop(nativeEvent.coordinate)}
      />
    </MapView>
  );
};

// Android's map ends the app when it finds no key.
export const MapPane: Pane = Platform.OS === 'android' && !settings.MAPS_API_KEY ? OwnMap : PhoneMap;
