/** @jsxImportSource preact */
import { useEffect, useRef, useState } from 'preact/hooks';
import { Message } from '../../../ui/states';
import { useLatest } from '../../../ui/useLatest';
import type { Place } from './places';
import { holdTimer } from './hold';
import { loadMaps, type MapsLibrary, type ProviderMap } from './provider';
import { textOf } from '../../../format/text';

interface ProviderMapViewProps {
  apiKey: string;
  places: readonly Place[];
  onHold: (place: Place) => void;
}

/**
 * Draws one marker per place and returns what takes them away again, which the effect runs before
 * it draws the next list. All markers share one hold timer.
 */
const addMarkers = (maps: MapsLibrary, map: ProviderMap, places: readonly Place[], onHold: (place: Place) => void) => {
  const bounds = new maps.LatLngBounds();
  const hold = holdTimer();
  const markers = places.map(place => {
    const position = { lat: place.lat, lng: place.long };
    // Some ground around, or a single device would be shown from a few metres above.
    for (const away of [-0.02, 0.02]) bounds.extend({ lat: place.lat + away, lng: place.long + away });
    const icon = {
      path: maps.SymbolPath.CIRCLE,
      scale: place.radius,
      fillColor: place.colour,
      fillOpacity: 0.72,
      strokeColor: '#fff',
      strokeWeight: 2,
    };
    const marker = new maps.Marker({ map, position, icon, title: textOf(place.alarmInfo.name) });
    marker.addListener('mousedown', () => hold.start(() => onHold(place)));
    for (const end of ['mouseup', 'mouseout', 'dragstart']) marker.addListener(end, hold.stop);
    return marker;
  });
  // Without places the bounds are empty, so the map keeps its view.
  if (places.length > 0) map.fitBounds(bounds);
  return () => {
    // A hold still running would report a place whose marker is gone.
    hold.stop();
    for (const marker of markers) marker.setMap(null);
  };
};

export const ProviderMapView = ({ apiKey, places, onHold }: ProviderMapViewProps) => {
  const element = useRef<HTMLDivElement>(null);
  // Keeps `onHold` from being a reason to draw the markers anew: a new handler alone would
  // otherwise also refit the map and undo the user's zoom.
  const holdRef = useLatest(onHold);
  // Library and map are set together, which starts the marker effect; until then it has nothing to
  // do.
  const [drawn, setDrawn] = useState<{ maps: MapsLibrary; map: ProviderMap } | null>(null);
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    // The script may arrive after the view has gone. The element is null then, and no map is made.
    loadMaps(apiKey).then(
      maps =>
        element.current &&
        setDrawn({
          maps,
          map: new maps.Map(element.current, {
            zoom: 4,
            center: { lat: 0, lng: 0 },
            streetViewControl: false,
            mapTypeControl: false,
            gestureHandling: 'cooperative',
          }),
        }),
      () => setFailed(true),
    );
  }, [apiKey]);
  useEffect(
    () => (drawn ? addMarkers(drawn.maps, drawn.map, places, place => holdRef.current(place)) : undefined),
    [drawn, places, holdRef],
  );

  return hasFailed ? <Message text="The map could not be loaded" isError /> : <div class="chart" ref={element} />;
};
