/** @jsxImportSource preact */
interface LegendEntry {
  key: string;
  name: string;
  colour: string;
  isShown: boolean;
}

interface LegendProps {
  entries: readonly LegendEntry[];
  isTall?: boolean;
  /**
   * Gets the key of the pressed entry. The legend keeps no state, so a button changes its look
   * only once new entries with another `isShown` are passed in.
   */
  onPress: (key: string) => void;
}

export const Legend = ({ entries, isTall = false, onPress }: LegendProps) => (
  <div class={isTall ? 'legend tall' : 'legend'}>
    {entries.map(({ key, name, colour, isShown }) => (
      <button type="button" key={key} aria-pressed={isShown} onClick={() => onPress(key)}>
        <i class="dot" style={{ backgroundColor: colour }} />
        {name}
      </button>
    ))}
  </div>
);
