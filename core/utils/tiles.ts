interface TileLayout {
  x: number;
  y: number;
  width: number;
}

/** Sorts dashboard tiles in place into reading order. */
export const twoDPositionMetaTo1D = <T>(tiles: T[], layoutOf: (tile: T) => TileLayout): T[] => {
  const place = (tile: T): number => {
    const { x, y, width } = layoutOf(tile);
    return x + width * y;
  };
  return tiles.sort((a, b) => place(a) - place(b));
};
