/** @jsxImportSource preact */
import { useEffect, useState } from 'preact/hooks';

/** Steps through places 0 to count - 1, about five seconds for all; null while it stands still. */
export const usePlayback = (count: number): { place: number | null; toggle: () => void } => {
  const [place, setPlace] = useState<number | null>(null);
  useEffect(() => {
    if (place === null) return undefined;
    const timer = setTimeout(
      () => setPlace(place + 1 < count ? place + 1 : null),
      Math.max(60, Math.min(700, 5000 / count)),
    );
    // Each step has one timer, and the new place sets the next. The pause is 500 ms for 10 places,
    // but held at 700 ms for 5 and at 60 ms for 100. Stopping clears the timer, so no step
    // follows.
    return () => clearTimeout(timer);
  }, [place, count]);
  // Starting begins at place 0 again, not where it was stopped.
  return { place, toggle: () => setPlace(place === null ? 0 : null) };
};

export const PlayButton = ({ isPlaying, onPress }: { isPlaying: boolean; onPress: () => void }) => (
  <button type="button" class="action" aria-label={isPlaying ? 'Stop' : 'Play'} onClick={onPress}>
    <svg width="14" height="14" viewBox="0 0 14 14" fill="currentColor" aria-hidden="true">
      {isPlaying ? <rect x="2" y="2" width="10" height="10" rx="1.5" /> : <path d="M3 1.5v11l9.5-5.5z" />}
    </svg>
  </button>
);
