// The maps provider's script: loaded once, and only when a map with a key is on show.
export interface ProviderMap {
  fitBounds: (bounds: ProviderBounds) => void;
}

interface ProviderBounds {
  extend: (place: { lat: number; lng: number }) => void;
}

interface ProviderMarker {
  addListener: (event: string, handler: () => void) => void;
  setMap: (map: ProviderMap | null) => void;
}

export interface MapsLibrary {
  Map: new (element: HTMLElement, options: Record<string, unknown>) => ProviderMap;
  Marker: new (options: Record<string, unknown>) => ProviderMarker;
  LatLngBounds: new () => ProviderBounds;
  SymbolPath: { CIRCLE: unknown };
}

interface ProviderWindow {
  google?: { maps?: MapsLibrary };
  mapsReady?: () => void;
}

const address = 'https://maps.googleapis.com/maps/api/js';
/**
 * Shared by all callers and kept after success, so the script is added once. The key counts only
 * when a load starts.
 */
let loading: Promise<MapsLibrary> | null = null;

export const loadMaps = (key: string): Promise<MapsLibrary> => {
  loading ??= new Promise<MapsLibrary>((resolve, reject) => {
    const page = window as ProviderWindow;
    const fail = () => {
      // Cleared so that the next call adds the script again instead of getting the same failed
      // promise.
      loading = null;
      reject(new Error('The map could not be loaded'));
    };
    // Must be on the window before the script runs, which calls it by the name given in its
    // address. If the library isn't there even then, that counts as a failure too.
    page.mapsReady = () => (page.google?.maps ? resolve(page.google.maps) : fail());
    const script = document.createElement('script');
    script.src = `${address}?key=${encodeURIComponent(key)}&loading=async&callback=mapsReady`;
    script.onerror = fail;
    document.head.append(script);
  });
  return loading;
};
