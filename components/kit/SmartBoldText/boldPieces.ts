type TextPiece = { text: string; isBold: boolean };

/** Cuts a text at its markers: what stands between two of them is bold, an unpaired last marker stays as typed. */
export const boldPieces = (text: string, marker: string): TextPiece[] => {
  const pieces = text.split(marker);
  const last = pieces.length - 1;
  return pieces.map((piece, place) => {
    const isBold = place % 2 === 1 && place !== last;
    return { text: !isBold && place === last - 1 ? piece + marker : piece, isBold };
  });
};
