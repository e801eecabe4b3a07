// A map without pictures, which needs no network: lines of latitude and longitude, and a marker that can be dragged.
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { firstSpan, type MapPaneProps } from '../map.types';
import { MapGrid } from './MapGrid';
import { type MapView, movedBy, toPixels } from './projection';
import { useDrag } from './useDrag';

/**
 * A span of 0.02 degrees becomes 0.01 on zooming in and 0.04 on zooming out.
 */
const zoomStep = 2;
const markerSide = 44;
/**
 * Wider than the marker, so its start is (44 − 260) / 2 = −108, which centres the title over the
 * pin.
 */
const titleWidth = 260;

const ZoomButton = ({ text, label, onPress }: { text: string; label: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.zoomButton} role="button" aria-label={label} testID={label}>
    <Text style={styles.zoomText}>{text}</Text>
  </Pressable>
);

/**
 * The view (centre, span and size) lives here, while the marker's place belongs to the parent and
 * changes only through its props.
 */
export const OwnMap = ({ center, marker, onMarkerDrop }: MapPaneProps) => {
  const [asked, setAsked] = useState(center);
  const [view, setView] = useState<MapView>({ center, span: firstSpan, width: 0, height: 0 });
  // A new centre from the parent is taken over during rendering, so no frame shows the old one;
  // span and size stay. The comparison is by identity: a fresh object with equal coordinates also
  // recentres the map and drops the user's panning.
  if (center !== asked) {
    setAsked(center);
    setView({ ...view, center });
  }
  // The map follows the finger, so the centre goes the other way: a drag of 60 pixels to the right
  // moves it 60 pixels west. It is stored only on release.
  const map = useDrag(({ x, y }) => setView({ ...view, center: movedBy(view, view.center, { x: -x, y: -y }) }));
  // The drop is only reported. Once the offset is cleared, the pin stands at its old place until
  // the parent passes a new one.
  const pin = useDrag(by => onMarkerDrop(movedBy(view, marker, by)));
  // During a drag the stored view stays as it was and the running offset is added here; adding it
  // to the stored view on each move would count it repeatedly.
  const shown = { ...view, center: movedBy(view, view.center, { x: -map.offset.x, y: -map.offset.y }) };
  const place = toPixels(shown, marker);
  const zoom = (factor: number) => setView({ ...view, span: view.span * factor });

  // The marker's box is shifted by half its width and its full height, so the middle of its lower
  // edge marks the place.
  return (
    <View
      style={styles.map}
      onLayout={({ nativeEvent: { layout } }) =>
        setView(last => ({ ...last, width: layout.width, height: layout.height }))
      }
      testID="MAP"
    >
      <View style={StyleSheet.absoluteFill} {...map.handlers}>
        {view.height > 0 ? <MapGrid view={shown} /> : null}
      </View>
      <View
        {...pin.handlers}
        style={[
          styles.marker,
          { left: place.x + pin.offset.x - markerSide / 2, top: place.y + pin.offset.y - markerSide },
        ]}
        role="img"
        aria-label={marker.title}
        testID="MAP/MARKER"
      >
        <View style={styles.pin}>
          <View style={styles.hole} />
        </View>
        <View pointerEvents="none" style={styles.titlePlace}>
          <View style={styles.title}>
            <Text numberOfLines={1} style={styles.titleText}>
              {marker.title}
            </Text>
            {marker.description ? <Text numberOfLines={1}>{marker.description}</Text> : null}
          </View>
        </View>
      </View>
      <View style={styles.zoom}>
        <ZoomButton text="+" label="MAP/ZOOM_IN" onPress={() => zoom(1 / zoomStep)} />
        <ZoomButton text="−" label="MAP/ZOOM_OUT" onPress={() => zoom(zoomStep)} />
      </View>
    </View>
  );
};

/**
 * The pin's one square corner points down after the turn of 45 degrees. It ends about 15 × √2 ≈ 21
 * pixels below the centre of the 44-pixel box, almost at its lower edge.
 */
const styles = StyleSheet.create({
  map: { flex: 1, overflow: 'hidden', backgroundColor: '#eef2f5', userSelect: 'none' },
  marker: {
    position: 'absolute',
    width: markerSide,
    height: markerSide,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pin: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderBottomRightRadius: 0,
    backgroundColor: '#CE0000',
    transform: [{ rotate: '45deg' }],
    alignItems: 'center',
    justifyContent: 'center',
  },
  hole: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#FFFFFF' },
  // Phones give a text no more width than its parent has, and a marker is narrow.
  titlePlace: {
    position: 'absolute',
    bottom: 48,
    start: (markerSide - titleWidth) / 2,
    width: titleWidth,
    alignItems: 'center',
  },
  title: {
    maxWidth: '100%',
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 6,
    backgroundColor: '#FFFFFF',
  },
  titleText: { fontWeight: '600' },
  zoom: { position: 'absolute', end: 12, bottom: 24, borderRadius: 6, backgroundColor: '#FFFFFF' },
  zoomButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  zoomText: { fontSize: 20, color: '#202124' },
});
